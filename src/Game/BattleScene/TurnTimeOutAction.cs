/*
 * Reports no time-out and gives nothing to save; what it does do is ask for a save when a turn's
 * timer is started.
 */
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.BattleScene;

/// <summary>Counts down the player's turn in battles that limit it.</summary>
public sealed class TurnTimeOutAction : ComponentUnderProfiler
{
    public event Action? OnSaveRequest;

    public bool IsTimeOut() => false;
    /// <summary>
    /// Raises the request at once, within the call; with no listener nothing happens.
    /// </summary>
    public void StartTimer() => OnSaveRequest?.Invoke();

    public void Hide()
    {
    }

    public void AttachToTotorial()
    {
    }

    public TimeOutSave? IngameSave() => null;

    public void IngameLoad(TimeOutSave? save)
    {
    }
}
