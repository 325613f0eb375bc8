using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Banners;

namespace Viruzurive.BattleScene.Sequences;

/// <summary>Names the fallen, one after the other.</summary>
public sealed class UnitDeathSequence(IReadOnlyList<Unit> deadUnits, Action? onDone) : GameSequence
{
    protected override IEnumerator Coroutine()
    {
        NotificationShort banner = scene.uiManager.Notification.@short;
        foreach (Unit dead in deadUnits)
            yield return banner.Show(tapTrigger: false, () => banner.InitDeath(dead));
        onDone?.Invoke();
    }
}
