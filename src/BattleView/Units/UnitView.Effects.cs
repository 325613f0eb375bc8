using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Sounds;
using Viruzurive.BattleView.Sounds.Voices;
using Viruzurive.BattleView.Texts;
using Viruzurive.BattleView.Units.States;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Units;

/// <summary>The effects, numbers and words that are shown on the fighter besides its own movements.</summary>
public sealed partial class UnitView
{
    private const string Luck = "INTERNAL_LUCK";
    private const string Avoid = "INTERNAL_AVOID";
    private const string Refill = "INTERNAL_REFILL";
    private const float BuffSeconds = .5f,
        SealAlpha = .6f,
        SealSize = .58f; // of the fighter's height

    private static readonly FxDesc stepDust = new() { id = "step" },
        fallDust = new() { id = "ground" };

    private SpriteRenderer? seal;

    /// <summary>The numbers and words that rise over the fighter.</summary>
    public UIUnitDropText dropText { get; private set; } = null!;

    /// <summary>Shows the fighter doing something, as soon as it has finished what it is doing.</summary>
    public void Show(UnitViewState state) => stateMachine?.Activate(state);

    /// <summary>Plays an effect by its id, and waits until it is over.</summary>
    public IEnumerator ShowEffect(string id)
    {
        if (GameService.AnimatedEffectsManager.Play(this, id) is { } animated)
        {
            dropText.MakeRoomFor(animated);
            yield return animated.EffectIEnumerator();
        }
        else if (GameService.CommandManager.GetById(id) is { } command)
        {
            ParticleDescription? effect = GameService.ParticleManager.Play(this, command.casterFx!, manuallyDestroy: false, null);
            bool isOver = effect is null;
            if (effect is not null)
                effect.onDestroy += _ => isOver = true;
            while (!isOver)
                yield return null;
        }
        else
        {
            Log.Error($"ShowEffectIEnumerator ~ [{id}] command not found");
            yield return Wait.Seconds(1);
        }
        yield return groundView.scene.WaitWhileLocked();
    }

    public void ShowEffect(string id, Action? onDone) => StartRoutine(ShowEffectIEnumeratorCallback(id, onDone));

    /// <summary>Plays the sound of a step and raises dust where the foot touches the ground.</summary>
    private void ShowDust(string mark)
    {
        if (mark == "step" && isWalking)
            GameService.AudioPlayer.PlaySound(NameAudioHelper.StepSound(groundView.match.ground.parallaxGroup));
        FxDesc? dust = mark switch
        {
            "step" when isWalking => stepDust,
            "ground" => fallDust,
            _ => null,
        };
        if (dust is not null)
            GameService.ParticleManager.Play(this, dust, manuallyDestroy: false, null);
    }

    /// <summary>Shows that luck makes the unit's spell hit harder.</summary>
    public IEnumerator ShowSpellLuckEffect() => ShowNamed(Luck, NameAudioHelper.SpellLuck);

    /// <summary>Shows that a spell misses the unit.</summary>
    public IEnumerator ShowSpellEvadeEffect() => ShowNamed(Avoid, NameAudioHelper.SpellEvade);

    /// <summary>Shows that luck gives the unit its move points back.</summary>
    public IEnumerator ShowRefillEffect() => ShowNamed(Refill, NameAudioHelper.MovepointsRefill);

    /// <summary>Shows that a lasting spell on the unit acts again.</summary>
    public IEnumerator ShowBuffEffect(Spell spell, int operationIndex, Unit? caster, FxEffectType effect)
    {
        FxDesc fx = GameService.CommandManager.GetByIdSilentFail(spell.id).GetFxByIndex(operationIndex);
        if (!fx.IsValid())
            yield break;
        UnitViewHelper.ShowEffects(fx, unit, effect);
        if (fx.playTargetAnimation)
        {
            Operation? operation = Array.Find(spell.operations, operation => operation.index == operationIndex);
            if (operation is not null)
                GameService.AudioPlayer.PlaySound(NameAudioHelper.SpellHitSound(spell, operation));
            ShowHit(caster, null);
        }
        GameService.ParticleManager.Play(this, fx, manuallyDestroy: true, null);
        yield return Wait.Seconds(BuffSeconds);
    }

    /// <summary>Flashes the fighter in the colour that belongs to the effect.</summary>
    public void ShowScenarioEffect(FxEffectType effectType)
    {
        UnitViewHelperData data = groundView.GetUnitViewHelperData();
        if (data.GetColor(effectType) is { } color)
            animator.ShowScenarioEffect(data.duration, data.pause, data.maxW, data.ease, color, data.Loops);
    }

    /// <summary>Lets a wounded hero cry out, unless the blow was deadly.</summary>
    private void OnHpChanged(int diff)
    {
        if (diff < 0 && unit.alive)
            GameService.VoiceoverManager.RaiseTrigger(VoiceoverTriggerType.DamageReceived, unit.name);
    }

    /// <summary>Shows a bubble around the fighter as long as nothing can hurt or heal it.</summary>
    private void ShowSeal(int diff)
    {
        bool isSealed = !deathIsShown && groundView.scene.uiStats.Get(unit).stat[Stat.Hp].freeze;
        if (seal is null)
        {
            if (!isSealed)
                return;
            seal = new SceneObject("seal", transform).Add<SpriteRenderer>();
            (seal.sprite, seal.sortingLayer) = (groundView.resources.pictures.Get("effect/air bubble"), BattleLayers.Ground);
            (seal.sortingOrder, seal.alpha) = (sortingOrder + SortingReveal, SealAlpha);
            float scale = GroundCellView.PictureScale * SealSize * animator.physicalHeight;
            seal.transform.localScale = new(scale, scale, 1);
        }
        seal.sceneObject.active = isSealed;
    }

    private IEnumerator ShowNamed(string id, string sound)
    {
        GameService.AudioPlayer.PlaySound(sound);
        yield return ShowEffect(id);
    }

    private IEnumerator ShowEffectIEnumeratorCallback(string id, Action? onDone)
    {
        yield return ShowEffect(id);
        onDone?.Invoke();
    }
}
