namespace Viruzurive.BattleScene.Casts;

/// <summary>The missiles of one cast, all on their way at once. The spell strikes when the last one is down.</summary>
public sealed class Missiles(SceneManager scene)
{
    private readonly List<Routine> flights = [];

    /// <summary>Throws all missiles of a volley. Those of an earlier throw are forgotten, since a cast may be repeated.</summary>
    public void Throw(IEnumerable<IEnumerator> volley)
    {
        flights.Clear();
        foreach (IEnumerator flight in volley)
            flights.Add(scene.groundView.StartRoutine(flight));
    }

    /// <summary>Darkens the field until all missiles have landed, so that their light is seen.</summary>
    public void FallInDusk() => scene.groundView.StartRoutine(Dusk.Fall(scene.groundView, Land()));

    /// <summary>Waits until all missiles have landed.</summary>
    public IEnumerator Land()
    {
        while (flights.Exists(static flight => !flight.ended))
            yield return null;
    }
}
