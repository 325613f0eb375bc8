/*
 * Plays an already decided cast on the caster's view as one coroutine. Enable creates the missiles
 * and the target phase, then starts Run, which plays SpellCoroutine under a guard and sets done,
 * the value that Update returns. SpellCoroutine moves the camera, turns the caster, shows the
 * payment and plays the scenario, either the normal one or the critical strike. In the normal one,
 * Follow ties the spell's effects to the caster's movement through the shared fields landed and
 * spellEndTs. Missiles and targets are null until Enable has run, so nothing may use them earlier.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Sounds;
using Viruzurive.BattleView.Sounds.Voices;
using Viruzurive.BattleView.Units;
using Viruzurive.BattleView.Units.States;
using Viruzurive.Engine.Figures;

namespace Viruzurive.BattleScene.Casts;

/// <summary>
/// A fighter casts a spell: the camera comes, the caster turns, pays, strikes or says it, and then it reaches its targets. All of it has
/// been decided before.
/// </summary>
public abstract partial class SpellState(SpellAction spellAction, Command scenario, CastChanges changes) : UnitViewState
{
    /// <summary>The moment of a movement at which the weapon lands or the spell leaves the hand.</summary>
    internal const string Blow = "hit";

    /// <summary>The animation type of spells that are cast by a blow with the weapon.</summary>
    private const string Strike = "strike";

    /// <summary>
    /// World time at which the caster's movement is over. PlayCasterAnimation sets it back to 0
    /// before each movement, so a caster without one isn't waited for.
    /// </summary>
    private double spellEndTs;
    /// <summary>
    /// False only between the start of a movement that has a Blow mark and that mark or the
    /// movement's end. It starts as true, so a cast without such a mark never waits for it.
    /// </summary>
    private bool landed = true;
    private Missiles missiles = null!;
    private TargetPhase targets = null!;

    /// <summary>
    /// Replaced by its subaction when the cast is repeated, while scenario stays the same. Later
    /// steps have to read the property again instead of keeping an earlier value.
    /// </summary>
    public SpellAction spellAction { get; private set; } = spellAction;
    public Command scenario { get; } = scenario;
    public Spell spell => spellAction.spell;
    public GroundCell? inputCell => spellAction.inputCell;
    public bool done { get; private set; }

    protected static SceneManager scene => SceneManager.Running;

    public override void Enable(UnitViewStateMachine stateMachine)
    {
        base.Enable(stateMachine);
        missiles = new(scene);
        targets = new(scene, scenario, changes);
        // Comes last because the routine needs both objects created above.
        unitView.StartRoutine(Run());
    }

    public override bool Update() => done;

    protected IEnumerator Held() => scene.status.WaitWhileLocked();

    private IEnumerator Run()
    {
        // A fault is logged with the spell's id, and done is set after the guarded part, so that a
        // cast that can't be shown doesn't keep the fighter in this state.
        yield return new Guarded(SpellCoroutine(), fault => Log.Error($"SpellState ~ this cast can't be shown [{spell.id}]", fault));
        done = true;
    }

    private IEnumerator SpellCoroutine()
    {
        yield return Held();
        yield return FocusCamera();
        yield return SetCasterDirection();
        yield return SpendSpellCostProcess();
        yield return Held();
        yield return AddUsedSpellProcess();
        yield return PlaySpellScenario();
        // The repeat turns the caster and plays the scenario again for the subaction, but neither
        // moves the camera nor shows the payment a second time.
        if (spellAction is { kindredNOMADS: true, subaction: { } repeat })
        {
            spellAction = repeat;
            yield return SetCasterDirection();
            yield return NomadEffectProcess();
            yield return PlaySpellScenario();
        }
        yield return Held();
    }

    private IEnumerator FocusCamera()
    {
        // The camera reports its arrival by a callback, which a coroutine can't yield on, so the
        // flag is looked at once per frame.
        bool arrived = false;
        SelectionManager.CameraFocus(spellAction.caster, spellAction.mainTargets, () => arrived = true);
        while (!arrived)
            yield return null;
    }

    /// <summary>
    /// Not an iterator: the caster turns as soon as this is called, and only the wait is left to
    /// the returned coroutine.
    /// </summary>
    private IEnumerator SetCasterDirection()
    {
        unitView.SetDir(spellAction.casterDir);
        return Held();
    }

    /// <summary>
    /// Turns the targets and picks the scenario at the call, so it reads the spellAction that is
    /// current then. Luck alone isn't enough for a critical strike: a lucky cast of a spell that
    /// names none takes the normal scenario, which shows the luck itself.
    /// </summary>
    private IEnumerator PlaySpellScenario()
    {
        targets.TurnTargets(spellAction);
        return spellAction.casterLuck && !string.IsNullOrEmpty(spell.criticalStrike)
            ? SpellScenarioCriticalStrike()
            : SpellScenarioNormal();
    }

    protected virtual IEnumerator SpellScenarioNormal()
    {
        if (spellAction.casterLuck)
        {
            yield return Held();
            yield return ShowLuck();
        }
        yield return Held();
        yield return PlayCasterAnimation(unitView);
        // PlayCasterAnimation returns while the movement is still running, so the effects are held
        // back here until the blow.
        while (!landed)
            yield return null;
        yield return SpellInternalCoroutine(unitView, showBullets: true);
        // The effects may be over before the movement is; the cast then lasts until the movement
        // ends.
        while (unitView.world.time.now < spellEndTs)
            yield return null;
        yield return Held();
        yield return DamnedBonusProcess();
    }

    private IEnumerator ShowLuck()
    {
        yield return unitView.ShowSpellLuckEffect();
        scene.status.OnSpellLuck?.Invoke();
    }

    /// <summary>Shows a critical strike, whose clip replaces the caster's movement and the bullets.</summary>
    protected virtual IEnumerator SpellScenarioCriticalStrike()
    {
        yield return Held();
        yield return ShowLuck();
        yield return scene.uiGameHud.ShowSpecialSpell(spell, spellAction.caster, inputCell, scenario, SpellScenarioCriticalStrikeMiddle);
        yield return SpellInternalCoroutine(unitView, showBullets: false);
        yield return DamnedBonusProcess();
    }

    /// <summary>
    /// Moves a teleporting caster while the clip hides the field, so that it stands at its goal when the field is visible again.
    /// </summary>
    private void SpellScenarioCriticalStrikeMiddle()
    {
        // The && binds first: nothing is moved when targetLuck is set, or when the spell has
        // neither Teleport nor Swap.
        if (spellAction.targetLuck || !spell.Has<Teleport>() && !spell.Has<Swap>())
            return;
        foreach (
            SpellOperationActionTeleport leap in spellAction
                .operationBlocks.SelectMany(block => block.operations)
                .OfType<SpellOperationActionTeleport>()
        )
            targets.VisualExecute(leap);
        SelectionManager.RemoveMoveMarker();
        SelectionManager.Empty();
    }

    private IEnumerator PlayCasterAnimation(UnitView casterView)
    {
        yield return Held();
        UnitAnimator animator = casterView.animator;
        spellEndTs = 0;
        if (animator.Play(scenario.GetSpellAnimation(animator.GetActionAnimationName()), null) is { } movement)
            Follow(movement);
        FxDesc casterFx = scenario.casterFx!;
        // The movement is already running during this delay, so the effects begin at the later of
        // the two moments: with a delay of .4 s and a blow at .3 s, they begin after .4 s.
        if (casterFx.delay > 0)
            yield return Wait.Seconds(casterFx.delay);
        GameService.VoiceoverManager.RaiseTrigger(VoiceoverTriggerType.SpellCasted, spellAction.caster.name);
        GameService.AudioPlayer.PlaySound(NameAudioHelper.HeroCastSound(spell, spell.main));
        GameService.ParticleManager.Play(casterView, casterFx, manuallyDestroy: true, casterView);
    }

    /// <summary>Waits for the moment in the caster's movement at which the blow lands: the spell's effects begin then.</summary>
    private void Follow(TrackEntry movement)
    {
        // An ended movement raises no more events, so landed would stay false and the cast would
        // wait without end.
        if (movement.isEnded)
            return;
        // Length divided by pace: an animation of 1.2 s at a timeScale of 1.5 is over after .8 s.
        spellEndTs = unitView.world.time.now + movement.animationEnd / movement.timeScale;
        // When no mark matches, FirstOrDefault gives a default without a name, so the test of the
        // name tells whether the movement has a blow at all.
        if (movement.animation.Marks.FirstOrDefault(mark => mark.Name == Blow) is not { Name: not null } blow)
            return;
        landed = false;
        movement.Event += (_, mark) => landed |= mark == Blow;
        // A movement that is broken off before its mark must release the cast too.
        movement.End += _ => landed = true;
        if (spell.animation_type == Strike)
            WeaponStreak.Follow(unitView.animator.shown, movement, blow.Seconds, GroundView.OverUnitsSortingIndex - 1);
    }

    /// <summary>Shows what belongs to one moment of the cast.</summary>
    private IEnumerator Play(List<StepEvent> seen)
    {
        foreach (StepEvent change in seen)
            yield return scene.playback.Play(change);
    }
}
