/*
 * Spawns an army once at least checkPeriodSeconds of game time have passed since the last check.
 * The constructor subscribes to the clock, and Release ends that. The time of the last check lives
 * in the warmode storage, not in this object.
 */
namespace Viruzurive.Game.Metagame.Warmode.Armies;

/// <summary>Asks for a new army again and again.</summary>
public sealed class ChapterArmy : ObjectUnderProfiler, IReleasable
{
    private readonly int checkPeriodSeconds;
    private readonly IArmiesSpawner spawner;
    private readonly IClock clock;
    private readonly IWarmodeStorage storage;

    public ChapterArmy(int checkPeriodSeconds, IArmiesSpawner spawner, IClock clock, IWarmodeStorage storage)
    {
        (this.checkPeriodSeconds, this.spawner, this.clock, this.storage) = (checkPeriodSeconds, spawner, clock, storage);
        clock.OnGameTimeChanged += GameTimeChanged;
    }

    public void Release() => clock.OnGameTimeChanged -= GameTimeChanged;

    private void GameTimeChanged(int gameTime)
    {
        // With a period of 60 and a last check at 100, time 159 returns and 160 spawns. The long
        // cast keeps the subtraction from overflowing.
        if (gameTime - (long)storage.lastCompletedChapterArmyCheck < checkPeriodSeconds) return;
        // Set to the present, not moved on by one period, so a long gap brings one army.
        storage.lastCompletedChapterArmyCheck = gameTime;
        spawner.SpawnArmy();
    }
}
