/*
 * Compares each change of game time with the stored time of the last check, and asks the spawner
 * for an army once the period has passed.
 */
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Warmode.Armies;

/// <summary>Asks for a new enemy army at regular intervals.</summary>
public sealed class ChapterArmy : ListeningObject
{
    private readonly int checkPeriodSeconds;
    private readonly IArmiesSpawner spawner;
    private readonly IWarmodeStorage storage;

    public ChapterArmy(int checkPeriodSeconds, IArmiesSpawner spawner, IClock clock, IWarmodeStorage storage)
    {
        (this.checkPeriodSeconds, this.spawner, this.storage) = (checkPeriodSeconds, spawner, storage);
        Listen(() => clock.OnGameTimeChanged += GameTimeChanged, () => clock.OnGameTimeChanged -= GameTimeChanged);
    }

    private void GameTimeChanged(int gameTime)
    {
        // Subtracting as long keeps a very low stored time, such as int.MinValue, from
        // overflowing. With a period of 60 and a last check at 100, time 159 returns and 160
        // spawns.
        if (gameTime - (long)storage.lastCompletedChapterArmyCheck < checkPeriodSeconds)
            return;
        storage.lastCompletedChapterArmyCheck = gameTime;
        spawner.SpawnArmy();
    }
}
