namespace Viruzurive.Player.City;

/// <summary>
/// Something that the player could do in his town now: a house to build, a free chest. Each feature with such a thing derives from this,
/// and is found by whoever shows it, such as the badge on the map's way back to the town.
/// </summary>
public abstract class TownErrand : ListeningObject
{
    /// <summary>There may be something to do now, or nothing any more.</summary>
    public event Action? OnChanged;

    public abstract bool waits { get; }

    protected void TellChange() => OnChanged?.Invoke();
}
