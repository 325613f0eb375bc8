namespace Viruzurive.Player.City;

/// <summary>
/// Something that the player could do in his town now: a house to build, a free chest. Each feature with such a thing derives from this,
/// and is found by whoever shows it, such as the badge on the map's way back to the town.
/// </summary>
public abstract class TownErrand : ListeningObject
{
    private SecondHand second;
    private int counted;

    /// <summary>Raised when more or less may wait for the player than before.</summary>
    public event Action? OnChanged;

    /// <summary>How many things wait; 0 when there is nothing to do.</summary>
    public abstract int amount { get; }

    protected void TellChange() => OnChanged?.Invoke();

    /// <summary>For an errand that waits in a house: checks it again whenever a house is finished.</summary>
    protected void ListenTo(ICityBuildingStructure houses) =>
        Listen(() => houses.OnBuildingUpgradeFinished += HouseBuilt, () => houses.OnBuildingUpgradeFinished -= HouseBuilt);

    /// <summary>For an errand that comes with time: checks each second how much waits now.</summary>
    protected void ListenTo(IClock clock) =>
        Listen(() => clock.OnGameTimeChanged += TimePassed, () => clock.OnGameTimeChanged -= TimePassed);

    private void HouseBuilt(ICityBuilding house) => TellChange();

    private void TimePassed(int gameTime)
    {
        if (!second.MovesTo(gameTime) || amount is var now && now == counted)
            return;
        counted = now;
        TellChange();
    }
}
