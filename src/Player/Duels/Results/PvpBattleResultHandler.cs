/*
 * Passes a fetched duel result to the season and, once the season calls back, records that it was
 * applied and tells the others.
 */
using Viruzurive.Player.Duels.Seasons;

namespace Viruzurive.Player.Duels.Results;

public delegate void PvpBattleResultAppliedDelegate(IPvpBattleResult resultApplied);

public delegate void PvpBattleRewardAppliedDelegate();

/// <summary>Applies a duel's result. Once its glory points are saved, the server may forget the result.</summary>
public interface IPvpBattleResultHandler
{
    event PvpBattleResultAppliedDelegate? OnSingleBattleResultApplied;
    void ApplyResult(IPvpBattleResult result, PvpBattleRewardAppliedDelegate appliedCallback);
}

public sealed class PvpBattleResultHandler(
    IPvpSeason season,
    IUnconfirmedPvpBattleProvider unconfirmedBattleProvider,
    IUnwatchedPvpBattlesStorage unwatchedBattlesStorage
) : ObjectUnderProfiler, IPvpBattleResultHandler
{
    public event PvpBattleResultAppliedDelegate? OnSingleBattleResultApplied;

    public void ApplyResult(IPvpBattleResult result, PvpBattleRewardAppliedDelegate appliedCallback) =>
        season.ApplyBattleResult(result, () =>
        {
            // Noted before the event and the callback, because the callback may request the next
            // result at once, and that request reads this id to confirm the present one.
            unconfirmedBattleProvider.unconfirmedBattleId = result.battleId;
            OnSingleBattleResultApplied?.Invoke(result);
            // Only duels in which the player was attacked count as unwatched; the setter announces
            // the new total.
            if (!result.isAttack)
                unwatchedBattlesStorage.unwatchedBattlesTotal++;
            appliedCallback();
        });
}
