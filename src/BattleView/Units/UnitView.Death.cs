using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Sounds;
using Viruzurive.BattleView.Sounds.Voices;

namespace Viruzurive.BattleView.Units;

/// <summary>How the fighter falls and comes back. The rules have known it before.</summary>
public sealed partial class UnitView
{
    private const string Fall = "fall";
    private const float FadeDelay = .7f;
    private const float FadeSeconds = .4f;
    private const float DeathSeconds = 1.1f;
    private const float RevealDelay = .35f;
    private const float RevealSeconds = .56f;
    private const float TitanReveal = 1.9f;

    private UnitRevealAnimation? revealAnimation;

    /// <summary>It is falling now.</summary>
    public bool isDeathCoroutinePlayed { get; private set; }

    public void ShowDeath(Action? onDone) => StartRoutine(ShowDeathCb(onDone));

    /// <param name="killer">The name of whoever dealt the blow, or empty.</param>
    public IEnumerator ShowDeathCoroutine(string killer)
    {
        if (deathIsShown)
            yield break;
        deathIsShown = isDeathCoroutinePlayed = true;
        animator.Play(Fall, null);
        world.tweens.To(() => animator.shown.alpha, animator.SetAlpha, 0, FadeSeconds).Delay(FadeDelay).For(this);
        if (GetCellView()?.LayGrave(GraveSizeOf(unit)) is { } grave)
            grave.OnGraveAnimationFinished += () => GameService.VoiceoverManager.RaiseTrigger(VoiceoverTriggerType.EnemyKilled, killer);
        GameService.AudioPlayer.PlaySound(NameAudioHelper.HeroDeath);
        yield return Wait.Seconds(DeathSeconds);
        groundView.scene.uiStats.Get(unit).MarkUnitAsDead();
        visual.active = false;
        animator.ClearAnimatorsParent();
        isDeathCoroutinePlayed = false;
        groundView.scene.OnHeroDeath(unit);
    }

    public static float GraveSizeOf(Unit fallen) => fallen.hero.titan ? TitanGrave : 1;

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
