namespace Viruzurive.Player.City;

/// <summary>
/// What the player has looked at this evening and left for later: no sign calls him there any more, until something more has come.
/// </summary>
public sealed class Glances : ObjectUnderProfiler
{
    private readonly Dictionary<CityBuilderAction, (int Waiting, int Seen)> places = [];

    public event Action? OnLooked;

    /// <param name="waiting">How much the player could do there now.</param>
    /// <returns>How much of it has come since he looked.</returns>
    public int CountNew(CityBuilderAction place, int waiting)
    {
        int seen = Math.Min(places.GetValueOrDefault(place).Seen, waiting);
        places[place] = (waiting, seen);
        return waiting - seen;
    }

    public void Look(CityBuilderAction place)
    {
        int waiting = places.GetValueOrDefault(place).Waiting;
        places[place] = (waiting, waiting);
        OnLooked?.Invoke();
    }
}
