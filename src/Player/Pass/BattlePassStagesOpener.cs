/*
 * Turns duel victories into open stages of the pass. Increase on the counter raises the saved
 * total, and once that reaches the goal it asks the opener for the next stage. The opener moves
 * the saved stage up by one, as long as the table in use has more.
 */
namespace Viruzurive.Player.Pass;

/// <summary>Counts those whom the player's heroes have beaten in duels.</summary>
public interface IBattlePassVictimsCounter
{
    int victimsTotal { get; }
    int victimsGoal { get; }
    void Increase();
    void Clear();
}

public interface IBattlePassStagesOpener
{
    /// <returns>Whether a stage was opened; false when all of them are open already.</returns>
    bool OpenNextStage();
}

public sealed class BattlePassStagesOpener(
    IBattlePassSeasonsConfig config,
    IBattlePassIdStorage idProvider,
    IBattlePassStagesStateStorage storage
) : ObjectUnderProfiler, IBattlePassStagesOpener
{
    public bool OpenNextStage()
    {
        int ready = storage.GetReadyStage();
        if (ready >= config.GetStageTotal(idProvider.currentBattlePassId))
            return false;
        storage.SetReadyStage(ready + 1);
        return true;
    }
}

public sealed class BattlePassVictimsCounter(IBattlePassVictimsStorage storage, int victimsForStage, IBattlePassStagesOpener stagesOpener)
    : ObjectUnderProfiler,
        IBattlePassVictimsCounter
{
    public int victimsTotal => storage.battlePassVictimsTotal;
    public int victimsGoal => victimsForStage;

    public void Increase()
    {
        storage.battlePassVictimsTotal++;
        // The total is cleared only if a stage was opened, so after the last stage it goes on
        // growing past the goal. With a goal of 5, the fifth victory opens a stage and sets the
        // total to 0.
        if (victimsTotal >= victimsForStage && stagesOpener.OpenNextStage())
            Clear();
    }

    public void Clear() => storage.battlePassVictimsTotal = 0;
}
