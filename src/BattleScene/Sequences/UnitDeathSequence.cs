using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Banners;

namespace Viruzurive.BattleScene.Sequences;

/// <summary>Names the fallen, one after the other.</summary>
public sealed class UnitDeathSequence(IReadOnlyList<Unit> deadUnits, Action? onDone) : GameSequence
{
    protected override IEnumerator Coroutine()
    {
        NotificationHelper banners = scene.uiManager.Notification;
        foreach (Unit dead in deadUnits)
        {
            while (banners.IsLockCounter)
                yield return null;
            // The next wave may have come meanwhile, and nobody mourns for the last one any more.
            if (dead.team is not null)
                yield return banners.@short.Show(tapTrigger: false, () => banners.@short.InitDeath(dead));
        }
        onDone?.Invoke();
    }
}
