namespace Viruzurive.Player.City;

/// <summary>What only informs opens no window: its house bears a sign until the player has opened it.</summary>
public interface IHouseNews
{
    /// <summary>With the house's name.</summary>
    event Action<string> OnChanged;

    IEnumerable<string> unreadHouses { get; }

    bool IsUnread(string houseName);
    void Announce(string houseName);

    /// <summary>At the first house that opens this.</summary>
    void Announce(CityBuilderAction action);

    void SetRead(string houseName);
}

public sealed class HouseNews(ICityBuildingStructure houses) : ObjectUnderProfiler, IHouseNews
{
    private readonly HashSet<string> unread = [];

    public event Action<string>? OnChanged;

    public IEnumerable<string> unreadHouses => unread;

    public bool IsUnread(string houseName) => unread.Contains(houseName);

    public void Announce(string houseName)
    {
        if (unread.Add(houseName)) OnChanged?.Invoke(houseName);
    }

    public void Announce(CityBuilderAction action)
    {
        if (houses.FindBuildingsForAction(action).FirstOrDefault() is { } house) Announce(house.name);
    }

    public void SetRead(string houseName)
    {
        if (unread.Remove(houseName)) OnChanged?.Invoke(houseName);
    }
}
