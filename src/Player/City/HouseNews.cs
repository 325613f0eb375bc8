using Viruzurive.Common.Stores;

namespace Viruzurive.Player.City;

/// <summary>News that opens no window: a house shows a sign until the player has opened it.</summary>
public interface IHouseNews
{
    /// <summary>With the house's name.</summary>
    event Action<string> OnChanged;

    IEnumerable<string> unreadHouses { get; }

    bool IsUnread(string houseName);
    void Announce(string houseName);

    /// <summary>Puts a sign on the first house that opens this part of the game.</summary>
    void Announce(CityBuilderAction action);

    void SetRead(string houseName);
}

/// <summary>Keeps the signs on the device, so that they outlast battles and restarts.</summary>
public sealed class HouseNews(ICityBuildingStructure houses, IPreferences preferences) : ObjectUnderProfiler, IHouseNews
{
    private const string Unread = "HOUSE_NEWS",
        Waiting = "1";

    public event Action<string>? OnChanged;

    public IEnumerable<string> unreadHouses => [.. preferences.GetMap(Unread).Keys.Where(IsUnread)];

    public bool IsUnread(string houseName) => preferences.GetMap(Unread).GetValueOrDefault(houseName) == Waiting;

    public void Announce(string houseName)
    {
        if (!IsUnread(houseName))
            Mark(houseName, Waiting);
    }

    public void Announce(CityBuilderAction action)
    {
        if (houses.FindBuildingsForAction(action).FirstOrDefault() is { } house)
            Announce(house.name);
    }

    public void SetRead(string houseName)
    {
        if (IsUnread(houseName))
            Mark(houseName, "");
    }

    private void Mark(string houseName, string mark)
    {
        preferences.SetInMap(Unread, houseName, mark);
        OnChanged?.Invoke(houseName);
    }
}
