using Viruzurive.Battle.Rules.Grounds;

namespace Viruzurive.BattleScene.Casts;

/// <summary>
/// The missiles of one cast, all on their way at once. Whoever stands where one lands is hurt in that moment, not when the last one is
/// down.
/// </summary>
public sealed class Missiles(SceneManager scene)
{
    private readonly List<(IntVector2 Goal, Routine Flight)> flights = [];

    /// <summary>Throws all missiles of a volley. Those of an earlier throw are forgotten, since a cast may be repeated.</summary>
    public void Throw(IEnumerable<(IntVector2 Goal, IEnumerator Flight)> volley)
    {
        flights.Clear();
        foreach ((IntVector2 goal, IEnumerator flight) in volley)
            flights.Add((goal, scene.groundView.StartRoutine(flight)));
    }

    /// <summary>Darkens the field until all missiles have landed, so that their light is seen.</summary>
    public void FallInDusk() => scene.groundView.StartRoutine(Dusk.Fall(scene.groundView, LandAll()));

    /// <summary>Waits for the missile that flies to the cell. Where none flies, the first one that lands anywhere counts.</summary>
    public IEnumerator LandAt(GroundCell? cell)
    {
        int own = cell is null ? -1 : flights.FindIndex(flight => flight.Goal == cell.pos);
        while (own >= 0 ? !flights[own].Flight.ended : !HasAnyLanded)
            yield return null;
        yield return scene.status.WaitWhileLocked();
    }

    public IEnumerator LandFirst() => LandAt(null);

    public IEnumerator LandAll()
    {
        while (flights.Exists(flight => !flight.Flight.ended))
            yield return null;
    }

    private bool HasAnyLanded => flights.Count == 0 || flights.Exists(flight => flight.Flight.ended);
}
