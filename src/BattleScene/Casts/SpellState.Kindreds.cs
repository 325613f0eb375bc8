/*
 * Turns the kindred results recorded in the spell action into sounds, effects and health changes;
 * nothing is decided here about the rules. Most steps look at a flag of the action, play the
 * matching recorded changes and end in ShowKindred, which tells the status listeners. ChampionTest
 * runs after the targets have been shown, as the champions answer a spell that has already struck.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Sounds;
using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleScene.Casts;

/// <summary>
/// The part of a cast that depends on the kindreds of caster and targets: their abilities may change its effects and its cost.
/// </summary>
public abstract partial class SpellState
{
    private IEnumerator SpendSpellCostProcess()
    {
        // The ability is shown in place of the cost, so no cost steps are played in this case.
        if (spellAction.kindredWISE)
            return ShowKindred(unitView, NameAudioHelper.KindredWise, scene.status.OnKindredWise);
        return Play(changes.Take(change => change is StepEvent.StatChanged { cause: StatCause.Cost }));
    }

    private IEnumerator AddUsedSpellProcess()
    {
        if (spellAction.kindredFEAT)
            yield return ShowKindred(unitView, NameAudioHelper.KindredFeat, scene.status.OnKindredFeat);
    }

    /// <summary>
    /// No flag is checked here, so the caller must know that the ability has worked.
    /// </summary>
    private IEnumerator NomadEffectProcess() => ShowKindred(unitView, NameAudioHelper.KindredNomads, scene.status.OnKindredNomads);

    private IEnumerator DamnedBonusProcess()
    {
        if (!spellAction.kindredDAMNED)
            yield break;
        // The amount serves as a search key: for -5, a health step of the caster from 20 to 15
        // fits, and the first such step is played.
        yield return ShowHealthChange(spellAction.kindredDAMNEDEffect);
        yield return ShowKindred(unitView, NameAudioHelper.KindredDamned, scene.status.OnKindredDamned);
    }

    /// <summary>Shows how champions that the spell has hit strike back at the caster.</summary>
    private IEnumerator ChampionTest()
    {
        foreach (KindredCHAMPIONSEffect strike in spellAction.kindredCHAMPIONSEffects)
        {
            UnitView? champion = scene.groundView.GetUnitById(strike.target);
            // Without a view the champion's blow and effect are skipped, but the caster is still
            // hit and loses health, so the screen keeps up with the rules.
            if (champion is not null)
                yield return ShowBlow(champion.animator);
            GameService.AudioPlayer.PlaySound(NameAudioHelper.KindredChampions);
            unitView.ShowHit(spellAction.caster, null);
            yield return ShowHealthChange(strike.casterHpChange);
            if (champion is not null)
                yield return champion.ShowEffect(Kindred.GetEffectName(strike.target.kindred));
            // A strike that kills the caster shows the death instead of telling the listeners
            // about the ability.
            if (strike.casterDead)
                yield return targets.ShowDeath(spellAction.caster);
            else
                scene.status.OnKindredChampions?.Invoke();
        }
    }

    /// <summary>Plays a blow up to the moment at which the weapon lands.</summary>
    private static IEnumerator ShowBlow(UnitAnimator champion)
    {
        champion.FlashAnimation();
        // An animation that is missing or already over is not waited for, since its events might
        // not come any more.
        if (champion.Play(champion.GetActionAnimationName(), null) is not { isEnded: false } movement)
            yield break;
        // The end of the animation counts as a landing too, in case it has no blow mark, and an
        // animator that is switched off ends the wait.
        bool landed = false;
        movement.Event += (_, mark) => landed |= mark == Blow;
        movement.End += _ => landed = true;
        while (!landed && champion.isActive)
            yield return null;
    }

    private IEnumerator ShowKindred(UnitView view, string sound, Action? told)
    {
        GameService.AudioPlayer.PlaySound(sound);
        yield return view.ShowEffect(Kindred.GetEffectName(view.unit.kindred));
        // Listeners hear of the ability only after its effect has been shown.
        told?.Invoke();
    }

    /// <summary>Shows a change of the caster's health that a kindred's ability caused.</summary>
    private IEnumerator ShowHealthChange(int change) =>
        Play(
            changes.TakeFirst(next =>
                next is StepEvent.StatChanged { stat: Stat.Hp } health
                && health.unit == spellAction.caster.id
                && health.to - health.from == change
            )
        );
}
