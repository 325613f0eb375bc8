/*
 * Plays a fighter's fall, fades it out, lays a grave and then tells the rest of the game.
 * deathIsShown keeps the fall from playing twice, while isDeathCoroutinePlayed is set only for as
 * long as it runs. SetDeathIsShown reaches the end state without any of this, and Revive clears
 * the flag, so that a later death can be shown again.
 */
using System.Collections;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Engine.Routines;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.BattleScene.Selection;
using Viruzurive.Game.BattleView.Sounds;
using Viruzurive.Game.BattleView.Sounds.Voices;

namespace Viruzurive.Game.BattleView.Units;

/// <summary>How the fighter falls and comes back. The rules have known it before.</summary>
public sealed partial class UnitView
{
    private const string Fall = "fall";
    /// <summary>
    /// Delay and fade together make 1.1 seconds, the same as DeathSeconds, so the visual is
    /// switched off when it has just faded. Change the three together.
    /// </summary>
    private const float FadeDelay = .7f;
    private const float FadeSeconds = .4f;
    private const float DeathSeconds = 1.1f;
    private const float TitanGrave = .7f;

    /// <summary>It is falling now.</summary>
    public bool isDeathCoroutinePlayed { get; private set; }

    public void ShowDeath(Action? onDone) => StartRoutine(ShowDeathCb(onDone));

    /// <param name="killer">The name of whoever dealt the blow, or empty.</param>
    public IEnumerator ShowDeathCoroutine(string killer)
    {
        if (deathIsShown) yield break;
        // Both are set before the first wait, so a second call in the meantime ends at once.
        deathIsShown = isDeathCoroutinePlayed = true;
        animator.Play(Fall, null);
        world.tweens.To(() => animator.shown.alpha, animator.SetAlpha, 0, FadeSeconds).Delay(FadeDelay).For(this);
        // Without a cell view or a grave there is no voiceover either, as it waits for the grave's
        // animation. A titan's grave is scaled by its height.
        if (GetCellView()?.LayGrave(unit.hero.titan ? animator.titanHeightMod * TitanGrave : 1) is { } grave)
            grave.OnGraveAnimationFinished += () => GameService.VoiceoverManager.RaiseTrigger(VoiceoverTriggerType.EnemyKilled, killer);
        GameService.AudioPlayer.PlaySound(NameAudioHelper.HeroDeath);
        yield return Wait.Seconds(DeathSeconds);
        visual.active = false;
        animator.ClearAnimatorsParent();
        SelectionManager.Empty();
        // Cleared before the speech managers are told, so that they find the fall finished.
        isDeathCoroutinePlayed = false;
        GameService.ScenarioSpeechManager.OnHeroDeath(unit);
        GameService.RandomSpeechManager.OnHeroDeath(unit);
        // Only the losses of team1 are reported to the status.
        if (unit.team == unit.team.match.team1) groundView.scene.status.UserUnitDied();
    }

    /// <summary>It fell in an earlier part of the battle.</summary>
    public void SetDeathIsShown()
    {
        deathIsShown = true;
        visual.active = false;
    }

    /// <summary>It may be seen again.</summary>
    public void Revive()
    {
        deathIsShown = false;
        visual.active = true;
        animator.Restart();
    }

    private IEnumerator ShowDeathCb(Action? onDone)
    {
        // No killer is named on this way. The callback comes after the whole fall, or without that
        // wait if the death was shown before.
        yield return ShowDeathCoroutine("");
        onDone?.Invoke();
    }
}
