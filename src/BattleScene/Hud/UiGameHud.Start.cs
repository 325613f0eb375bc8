/*
 * Brings the HUD in at the start of a battle in three timed stages and plays the change from one
 * turn to the next. PlayHudStartAnimation hides what is still to come and starts ComeIn, which
 * holds back its second stage until LoadPieces, started by ContinueLoading, has set isLoaded;
 * without that call it would keep waiting. Clips of hudMainAnimator call back into the methods
 * that Created binds, among them those that reveal the teams. A reveal can be asked for twice for
 * one team, so team.revealed and the list of running reveals together let only one routine run.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Sounds;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Resources;

namespace Viruzurive.BattleScene.Hud;

/// <summary>How the HUD comes in at the start of a battle, and how it passes from turn to turn.</summary>
public sealed partial class UiGameHud
{
    /// <summary>
    /// This pause follows each unit, the last one too, so a team of five takes 5 * .21 = 1.05
    /// seconds before it counts as revealed.
    /// </summary>
    private const float UnitSeconds = .21f;
    /// <summary>
    /// PlayTurnChange waits this long when the clip's length comes back as zero or less.
    /// </summary>
    private const float UnknownChangeSeconds = 1;

    /// <summary>
    /// Teams whose TeamReveal is still running. As team.revealed turns true only at the end of that
    /// routine, this list covers the time until then.
    /// </summary>
    private readonly List<Team> revealing = [];
    /// <summary>
    /// Null until LoadPieces has filled it, and afterwards too if the template gives no Animator,
    /// which is why ShowPiece accepts null.
    /// </summary>
    private Animator? resorcesBase;
    private Animator? topAnimation;
    private Animator? avatarTransition;
    private Animator? queueFire;
    /// <summary>
    /// Turns true once the four pieces have been dealt with, but before the spell buttons and
    /// particles, so that ComeIn needn't wait for those.
    /// </summary>
    private bool isLoaded;

    public required Animator hudMainAnimator { get; init; }
    public required SceneObject resorces_base_root { get; init; }
    public required SceneObject top_animation_root { get; init; }
    public required SceneObject avatar_transition { get; init; }
    public required SceneObject queue_fire_root { get; init; }

    /// <summary>The parts of the HUD that appear in the second and in the third stage of the start.</summary>
    public required CanvasGroup[] startAnimationsCanvasGroups2 { get; init; }
    public required CanvasGroup[] startAnimationsCanvasGroups3 { get; init; }

    /// <summary>Loads what the animations need, and the full spell buttons.</summary>
    public void ContinueLoading() => StartRoutine(LoadPieces());

    public void PlayHudStartAnimation()
    {
        EnableResourceAnimators(false);
        hudMainAnimator.enabled = true;
        // A team that was revealed before stays in view. The units of the others are hidden so
        // that TeamReveal can bring them in one by one; a unit without a view is passed over.
        foreach (Team team in scene.match.teams)
            if (!team.revealed)
                foreach (Unit unit in team.units)
                    scene.groundView.GetUnitById(unit)?.Hide();
        resorces_base_root.active = top_animation_root.active = avatar_transition.active = false;
        foreach (CanvasGroup group in (CanvasGroup[])[.. startAnimationsCanvasGroups2, .. startAnimationsCanvasGroups3])
            group.alpha = 0;
        StartRoutine(ComeIn());
    }

    /// <summary>Animates the change of the turn. Ends when the new unit is shown.</summary>
    public IEnumerator PlayTurnChange()
    {
        EnableResourceAnimators(false);
        hudMainAnimator.enabled = true;
        // If the panel already shows the player's next unit, only the turn changes; otherwise the
        // avatar has to change as well.
        string state = CalcNextPlayerUnit() == playerTeam.activeUnit ? "hud_turn_change" : "hud_change_avatar_animation";
        hudMainAnimator.Play(state);
        float length = hudMainAnimator.LengthOf(state);
        FillInitiativeBar();
        // The unit changes while the clip is still running: a length of 2 seconds gives (2 / 1.5 -
        // .2) * .5, about .57 seconds. The initiative bar is filled before this wait, the unit's
        // panel only after it.
        yield return Wait.Seconds(length > 0 ? (length / 1.5f - .2f) * .5f : UnknownChangeSeconds);
        UpdateView();
    }

    // The following methods are called by the clips.
    public void PlayTurnChangeAudioSfx() => GameService.AudioPlayer.PlaySound(NameAudioHelper.BattleUiTurnChange);

    public void PlayAvatarChangeAudioSfx() => GameService.AudioPlayer.PlaySound(NameAudioHelper.BattleUiBigAvatarChange);

    public void PlayMiniAvatarChangeAudioSfx() => GameService.AudioPlayer.PlaySound(NameAudioHelper.BattleUiMiniAvatarsChange);

    public void PlayTeamHealthBarAnimation() => playerTeam.PlayTeamHealthBarAnimation();

    public void PlayAvatarTransitionAnimation() => ShowPiece(avatar_transition, avatarTransition);

    public void HideResorcesBaseRoot() => resorces_base_root.active = false;

    public void HideTopAnimationRoot() => top_animation_root.active = false;

    public void AnimatePlayerTeamReveal() => Reveal(scene.match.team1);

    public void AnimateEnemyTeamReveal() => Reveal(scene.match.team2);

    public void ChangeAvatarEvent() => UpdateView();

    protected override void Created()
    {
        // Stays hidden until EnableGladiatorMode shows it.
        gladiatorLeave.sceneObject.active = false;
        // The clips find the methods by these names, so renaming a method also changes the name
        // that the clips' events must use.
        hudMainAnimator.Bind(nameof(PlayTurnChangeAudioSfx), PlayTurnChangeAudioSfx);
        hudMainAnimator.Bind(nameof(PlayAvatarChangeAudioSfx), PlayAvatarChangeAudioSfx);
        hudMainAnimator.Bind(nameof(PlayMiniAvatarChangeAudioSfx), PlayMiniAvatarChangeAudioSfx);
        hudMainAnimator.Bind(nameof(PlayTeamHealthBarAnimation), PlayTeamHealthBarAnimation);
        hudMainAnimator.Bind(nameof(PlayAvatarTransitionAnimation), PlayAvatarTransitionAnimation);
        hudMainAnimator.Bind(nameof(HideResorcesBaseRoot), HideResorcesBaseRoot);
        hudMainAnimator.Bind(nameof(HideTopAnimationRoot), HideTopAnimationRoot);
        hudMainAnimator.Bind(nameof(AnimatePlayerTeamReveal), AnimatePlayerTeamReveal);
        hudMainAnimator.Bind(nameof(AnimateEnemyTeamReveal), AnimateEnemyTeamReveal);
        hudMainAnimator.Bind(nameof(ChangeAvatarEvent), ChangeAvatarEvent);
    }

    private static void ShowPiece(SceneObject root, Animator? piece)
    {
        root.active = true;
        piece?.Play("start");
    }

    private IEnumerator ComeIn()
    {
        hudMainAnimator.Play("start_anim_1", layer: 1);
        yield return Wait.Seconds(1);
        // Slow loading delays the second stage frame by frame, since ShowPiece would otherwise
        // find no animator to play.
        while (!isLoaded)
            yield return null;
        hudMainAnimator.Play("start_anim_2", layer: 2);
        ShowPiece(resorces_base_root, resorcesBase);
        foreach (CanvasGroup group in startAnimationsCanvasGroups2)
            group.alpha = 1;
        yield return Wait.Seconds(.65f);
        hudMainAnimator.Play("start_anim_3", layer: 3);
        ShowPiece(top_animation_root, topAnimation);
        foreach (CanvasGroup group in startAnimationsCanvasGroups3)
            group.alpha = 1;
        // Counted from the start of the third stage, .65 seconds after the second. With clips of
        // 1.2 and .8 seconds it waits 1.2, by which time both have ended.
        yield return Wait.Seconds(MathF.Max(hudMainAnimator.LengthOf("start_anim_2"), hudMainAnimator.LengthOf("start_anim_3")));
        // Both teams are revealed here again, in case a clip didn't do so.
        AnimatePlayerTeamReveal();
        AnimateEnemyTeamReveal();
    }

    private IEnumerator LoadPieces()
    {
        // Init comes here for every wave, and the check keeps a later wave from instantiating the
        // pieces again under the same roots. The steps below it run each time.
        if (!isLoaded)
        {
            yield return LoadPiece("Prefabs/UI/resorces_base_animation", resorces_base_root, made => resorcesBase = made);
            yield return LoadPiece("Prefabs/UI/top_animation", top_animation_root, made => topAnimation = made);
            yield return LoadPiece("Prefabs/UI/avatar_transition_animation", avatar_transition, made => avatarTransition = made);
            yield return LoadPiece("Prefabs/UI/initiative_queue_fire", queue_fire_root, made => queueFire = made);
            isLoaded = true;
        }
        yield return playerTeam.LoadFullSpellButtonsYield();
        // The particles are loaded in advance, so that the first cast of a spell doesn't stutter.
        foreach (Unit unit in scene.match.units.ToArray())
            yield return GameService.ParticleManager.PreloadParticlesYield(unit, GameService.CommandManager);
    }

    // Loads a part of the HUD. A part that doesn't exist is left out.
    private IEnumerator LoadPiece(string path, SceneObject root, Action<Animator?> made)
    {
        ResourceRequest<ITemplate> request = world.resources.LoadLater<ITemplate>(path);
        yield return request;
        // A missing template and one that doesn't build an Animator both end as null here, so the
        // callback runs either way. It stands in for an out parameter, which an iterator can't
        // have.
        made((request.result as IViewTemplate<Animator>)?.Instantiate(root.transform));
    }

    private void Reveal(Team team)
    {
        if (team.revealed || revealing.Contains(team))
            return;
        // Entered here and not in the routine, so that a second request finds the team whenever
        // the routine takes its first step.
        revealing.Add(team);
        StartRoutine(TeamReveal(team));
    }

    private IEnumerator TeamReveal(Team team)
    {
        // The routine lasts for many frames, so it goes through a copy that a change of the team's
        // units can't disturb.
        foreach (Unit unit in team.units.ToArray())
        {
            scene.groundView.GetUnitById(unit)?.ShowRevealAnimation();
            yield return Wait.Seconds(UnitSeconds);
        }
        team.revealed = true;
        revealing.Remove(team);
    }
}
