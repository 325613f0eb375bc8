namespace Viruzurive.Player.City;

/// <summary>News that opens no window: a house shows a sign until the player has opened it.</summary>
public interface IHouseNews
{
    /// <summary>Raised with the building's name when its sign appears or disappears.</summary>
    event Action<string> OnChanged;

    IEnumerable<string> unreadHouses { get; }

    bool IsUnread(string houseName);
    void Announce(string houseName);

    /// <summary>Puts a sign on the first house that opens this part of the game.</summary>
    void Announce(CityBuilderAction action);

    void SetRead(string houseName);
}

/// <summary>Keeps the signs in the profile, so that they outlast battles and restarts, and end with the town.</summary>
public sealed class HouseNews(ICityBuildingStructure houses, ICityBuildingsStateStorage storage) : ObjectUnderProfiler, IHouseNews
{
    public event Action<string>? OnChanged;

    public IEnumerable<string> unreadHouses => [.. houses.buildingsNames.Where(IsUnread)];

    public bool IsUnread(string houseName) => storage.GetHasNews(houseName);

    public void Announce(string houseName) => Mark(houseName, hasNews: true);

    public void Announce(CityBuilderAction action)
    {
        if (houses.FindBuildingsForAction(action).FirstOrDefault() is { } house)
            Announce(house.name);
    }

    public void SetRead(string houseName) => Mark(houseName, hasNews: false);

    private void Mark(string houseName, bool hasNews)
    {
        if (IsUnread(houseName) == hasNews)
            return;
        storage.SetHasNews(houseName, hasNews);
        OnChanged?.Invoke(houseName);
    }
}
