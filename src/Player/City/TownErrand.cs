namespace Viruzurive.Player.City;

/// <summary>
/// Something that the player could do in his town now: a house to build, a free chest. Each feature with such a thing derives from this,
/// and is found by whoever shows it, such as the badge on the map's way back to the town.
/// </summary>
public abstract class TownErrand : ListeningObject
{
    private SecondHand second;
    private bool waited;

    /// <summary>There may be something to do now, or nothing any more.</summary>
    public event Action? OnChanged;

    public abstract bool waits { get; }

    protected void TellChange() => OnChanged?.Invoke();

    /// <summary>For what waits in a house: it may do so as soon as the house stands.</summary>
    protected void ListenTo(ICityBuildingStructure houses) =>
        Listen(() => houses.OnBuildingUpgradeFinished += HouseBuilt, () => houses.OnBuildingUpgradeFinished -= HouseBuilt);

    /// <summary>For what comes with time: looks each second whether it waits now.</summary>
    protected void ListenTo(IClock clock) =>
        Listen(() => clock.OnGameTimeChanged += TimePassed, () => clock.OnGameTimeChanged -= TimePassed);

    private void HouseBuilt(ICityBuilding house) => TellChange();

    private void TimePassed(int gameTime)
    {
        if (!second.MovesTo(gameTime) || waits == waited)
            return;
        waited = !waited;
        TellChange();
    }
}
