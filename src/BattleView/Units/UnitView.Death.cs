using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleView.Sounds;
using Viruzurive.BattleView.Sounds.Voices;

namespace Viruzurive.BattleView.Units;

/// <summary>Shows how the fighter falls and comes back, after the rules have decided it.</summary>
public sealed partial class UnitView
{
    private const string Fall = "fall";
    private const float DustSeconds = .55f;
    private const float DeathSeconds = 1.1f;
    private const float RevealDelay = .35f;
    private const float RevealSeconds = .56f;
    private const float TitanReveal = 1.9f;

    /// <summary>Dust so thick that it hides a body whole.</summary>
    private static readonly FxDesc shroud = new() { id = "shroud" };

    private UnitRevealAnimation? revealAnimation;

    /// <summary>Whether the fighter's death is being shown now.</summary>
    public bool isDeathCoroutinePlayed { get; private set; }

    public void ShowDeath(Action? onDone) => StartRoutine(ShowDeathCb(onDone));

    /// <param name="killer">The name of whoever dealt the blow, or empty.</param>
    public IEnumerator ShowDeathCoroutine(string killer)
    {
        if (deathIsShown)
            yield break;
        deathIsShown = isDeathCoroutinePlayed = true;
        animator.Play(Fall, null);
        if (GetCellView()?.LayGrave(unit) is { } grave)
        {
            grave.OnRisen += animator.Hide;
            grave.OnGraveAnimationFinished += () => GameService.VoiceoverManager.RaiseTrigger(VoiceoverTriggerType.EnemyKilled, killer);
        }
        GameService.AudioPlayer.PlaySound(NameAudioHelper.HeroDeath);
        yield return Wait.Seconds(DustSeconds);
        RaiseDust();
        yield return Wait.Seconds(DeathSeconds - DustSeconds);
        groundView.scene.uiStats.Get(unit).MarkUnitAsDead();
        visual.active = false;
        animator.ClearAnimatorsParent();
        isDeathCoroutinePlayed = false;
        groundView.scene.OnHeroDeath(unit);
    }

    /// <summary>Hides a fighter that fell in an earlier part of the battle.</summary>
    public void SetDeathIsShown()
    {
        deathIsShown = true;
        visual.active = false;
    }

    /// <summary>Shows the fighter again after it was brought back to life.</summary>
    public void Revive()
    {
        groundView.scene.uiStats.Get(unit).MarkUnitAsAlive();
        deathIsShown = false;
        visual.active = true;
        animator.Restart();
    }

    /// <summary>Lets a hidden fighter step onto the field.</summary>
    public void ShowRevealAnimation()
    {
        revealAnimation?.sceneObject.Destroy();
        revealAnimation = UnitRevealAnimation.Create(transform, groundView.resources.pictures);
        if (unit.hero.titan)
            revealAnimation.transform.localScale = new(TitanReveal, TitanReveal, 1);
        revealAnimation.ApplySortingIndex(sortingOrder + SortingReveal);
        revealAnimation.OnFinished += OnRevealAnimationFinished;
        animator.StartRoutine(animator.FadeOutCoroutine(RevealDelay, RevealSeconds));
    }

    /// <summary>
    /// Raises dust that hides the fallen body. The dust belongs to the cell, since it outlasts the body, and stands between the cell's
    /// middle and that of the body.
    /// </summary>
    private void RaiseDust()
    {
        if (
            GetCellView() is not { } cellView
            || GameService.ParticleManager.Play(this, cellView, shroud, manuallyDestroy: false) is not { } dust
        )
            return;
        Vector2 middle = animator.shown.bounds.Middle;
        dust.GetOwner().transform.position = new((middle.X + transform.position.X) / 2, transform.position.Y, 0);
    }

    private void OnRevealAnimationFinished()
    {
        revealAnimation?.sceneObject.Destroy();
        revealAnimation = null;
    }

    private IEnumerator ShowDeathCb(Action? onDone)
    {
        yield return ShowDeathCoroutine("");
        onDone?.Invoke();
    }
}
