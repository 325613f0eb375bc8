using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Hud.Panel;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Stats;
using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleScene.Steps;

/// <summary>
/// Moves the numbers that the player sees when the screen gets to their change. It adds what has changed, since several changes may be on
/// their way at once.
/// </summary>
public sealed class StatChanges(SceneManager scene) : IStepView
{
    private readonly List<StepEvent.StatChanged> carried = [];

    public IEnumerator? Show(StepEvent happened)
    {
        switch (happened)
        {
            case StepEvent.StatChanged { cause: StatCause.Token } gained:
                carried.Add(gained);
                return null;
            case StepEvent.TokenGone:
                return null;
            case StepEvent.StatChanged { cause: StatCause.Refill } refill when ViewOf(refill.unit) is { deathIsShown: false } lucky:
                return ShowRefill(lucky, refill);
            case StepEvent.BuffTicked { isShown: true } tick
                when ViewOf(tick.unit) is { } view && GameService.SpellManager.GetById(tick.spell) is { } spell:
                return view.ShowBuffEffect(spell, tick.operation, tick.caster is { } caster ? ViewOf(caster)?.unit : null, tick.effect);
            case StepEvent.BuffTicked { hasHealed: true, caster: { } healer } tick:
                GameService.RandomSpeechManager.OnHeal(ViewOf(healer)?.unit, ViewOf(tick.unit)?.unit);
                break;
            case StepEvent.BuffEnded ended:
                ShowAwaited(ended.unit);
                // The ended spell may have frozen the unit's health. Without this, the health would still look frozen until all shown
                // numbers are next updated.
                if (ViewOf(ended.unit)?.unit is { } freed)
                    scene.uiStats.Get(freed).SetFreeze(Stat.Hp, freed.stat[Stat.Hp].freeze);
                break;
            // Poison from the ground is shown here; spells show their buffs with their own effects.
            case StepEvent.BuffLaid { effect: FxEffectType.poison } laid when ViewOf(laid.unit) is { deathIsShown: false } poisoned:
                UnitViewHelper.ShowPoisonEffect(poisoned);
                break;
            case StepEvent.BuffLaid laid:
                ShowAwaited(laid.unit);
                break;
            case StepEvent.StatChanged changed:
                Show(changed);
                break;
        }
        // No token's animation has brought these gains to their counters, so they are shown now.
        if (carried.Count > 0)
            TakeTokenGains().Invoke();
        return null;
    }

    /// <summary>Takes the gains of a token over, so that they are shown together with its animation.</summary>
    /// <returns>Call this to show the gains in the counters.</returns>
    public Action TakeTokenGains()
    {
        StepEvent.StatChanged[] gains = [.. carried];
        carried.Clear();
        return () =>
        {
            foreach (StepEvent.StatChanged gain in gains)
            {
                if (StatOf(gain) is not { } stat)
                    continue;
                int change = gain.to - gain.from;
                stat.valueSilent += change;
                if (ViewOf(gain.unit) is not { } view)
                    continue;
                if (gain.stat == Stat.Hp)
                    view.dropText.onHitpointsChanged(change);
                if (gain.stat == Stat.Move)
                    scene.uiGameHud.playerTeam.TryShowMoveEffect(view.unit, increase: true);
            }
        };
    }

    private void Show(StepEvent.StatChanged changed)
    {
        if (StatOf(changed) is not { } stat)
            return;
        int change = changed.to - changed.from;
        UnitView? view = ViewOf(changed.unit);
        if (changed.cause is StatCause.Step or StatCause.NewTurn or StatCause.Bonuses)
            stat.valueSilent += change;
        else
            stat.value += change;
        // The panel announces neither the move points of a new turn, nor what a step takes, unless it was the last one.
        if (view is not null && changed is not ({ cause: StatCause.NewTurn } or { cause: StatCause.Step, to: > 0 }))
            TellPanel(view.unit, changed.stat, change);
        if (changed.cause == StatCause.CellPenalty && view is not null)
            view.ShowScenarioEffect(FindPenalty(view));
        // Gained and lost elements are shown over the unit, so that the player sees where they come from. Health and move points show their
        // changes by themselves, and what a unit thinks up each turn only moves the counters.
        if (
            changed.stat is Stat.Fire or Stat.Air or Stat.Earth or Stat.Water
            && changed.cause is StatCause.Spell or StatCause.Buff or StatCause.CellChange or StatCause.TurnBonus
        )
            view?.dropText.onResourceChanged(change, changed.stat, null);
    }

    private void TellPanel(Unit unit, int stat, int change)
    {
        UiGameHudTeam panel = scene.uiGameHud.playerTeam;
        if (stat == Stat.Move)
            panel.TryShowMoveEffect(unit, change > 0);
        else if (change > 0 && stat is Stat.Fire or Stat.Air or Stat.Earth or Stat.Water)
            panel.OnValueChanged(unit, stat, change);
    }

    private IEnumerator ShowRefill(UnitView view, StepEvent.StatChanged refill)
    {
        yield return view.ShowRefillEffect();
        scene.status.OnMovepointsRefill?.Invoke();
        Show(refill);
    }

    private FxEffectType FindPenalty(UnitView view) =>
        scene.match.ground.GetCell(GroundView.WorldToCell(view.transform.position, 0))?.landscapeObject?.penaltyEffect
        ?? FxEffectType.damage;

    private void ShowAwaited(int unit)
    {
        if (ViewOf(unit)?.unit is { } target)
            scene.uiStats.Get(target).SynchAwaited(target);
    }

    private UnitUiStat? StatOf(StepEvent.StatChanged changed) => scene.uiStats.units.GetValueOrDefault(changed.unit)?.Get(changed.stat);

    private UnitView? ViewOf(int unit) => scene.groundView.GetUnitById(unit);
}
