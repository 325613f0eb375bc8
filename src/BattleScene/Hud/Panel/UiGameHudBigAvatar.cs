/*
 * Shows the active unit in the large portrait, moving if possible and as a still picture
 * otherwise. Init sets the team, SetActiveUnit takes only units of that team, and SetActiveVisual
 * chooses between InitVideo and InitAvatarIcon. A moving portrait keeps itself going: when a clip
 * is over, OnLoopPointReached draws the next at random from probability, which InitVideo has
 * filled with the idle clip and the fun ones.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Figures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleScene.Hud.Panel;

/// <summary>
/// The large portrait of the panel's unit. It breathes, and now and then it does something for fun; where that can't be, it stands still.
/// </summary>
public sealed class UiGameHudBigAvatar : HudPart
{
    private const int MainWeight = 90,
        FunWeight = 10;

    /// <summary>
    /// The id of the hero whose moving portrait is set up, so that the same hero doesn't start
    /// over.
    /// </summary>
    private string currentPlayingVideo = "";

    public required Image avatarBg { get; init; }
    public required Image avatarIcon { get; init; }
    public required MovingPortrait videoPlayer { get; init; }

    public Team? team { get; private set; }
    public Unit? activeUnit { get; private set; }

    /// <summary>The animations that may be played next. They are only for show, so they don't use the match's random generator.</summary>
    public RelativeProbability<FigureClip> probability { get; } = new(SharedRandomGenerator.self);

    public static bool videoAvatarMode => BattleInjection.current is { isVideoAvatarSupported: true };

    public void Init(Unit unit)
    {
        // Must be set first, because SetActiveUnit turns away units of any other team.
        team = unit.team;
        SetActiveUnit(unit);
    }

    public void SetActiveUnit(Unit unit)
    {
        if (unit.team != team || unit == activeUnit)
            return;
        activeUnit = unit;
        SetActiveVisual();
    }

    /// <summary>
    /// Clearing the unit also lets a later Init with the same unit draw it again, which
    /// SetActiveUnit would otherwise skip as unchanged.
    /// </summary>
    public void Release() => (team, activeUnit) = (null, null);

    public void SetActiveVisual()
    {
        if (activeUnit is not { } unit)
            return;
        ColorSrc ground = unit.hero.avatarBackColor;
        avatarBg.color = new(ground.r, ground.g, ground.b, 1);
        bool moves = videoAvatarMode && InitVideo(unit);
        videoPlayer.sceneObject.active = moves;
        if (moves)
        {
            avatarIcon.sceneObject.active = false;
            avatarBg.sceneObject.active = true;
            return;
        }
        // Forgets the hero, so that its moving portrait is set up anew when it is next possible.
        currentPlayingVideo = "";
        InitAvatarIcon(unit);
    }

    /// <returns>Whether the unit has a moving portrait.</returns>
    public bool InitVideo(Unit unit)
    {
        string id = Path.GetFileName(unit.hero.avatarIcon);
        if (id == currentPlayingVideo)
            return id.Length > 0;
        // The clips come from the unit's figure on the field, so without one there is only the
        // still picture.
        if (scene.groundView.GetUnitById(unit)?.animator is not { } animator)
            return false;
        if (
            scene.uiManager.pictures.FindOptional($"VideoAvatars/{id}/body") is not { } body
            || scene.uiManager.pictures.FindOptional($"VideoAvatars/{id}/head") is not { } head
        )
            return false;

        currentPlayingVideo = id;
        FigureLook fighter = animator.skeletonFront.fighter;
        FigureClip mainVideo = LoadClip(fighter, animator.GetIdleAnimationName());
        IReadOnlyList<string> funVideos = animator.GetFunAnimationNames();
        probability.Clear();
        probability.Add(mainVideo, MainWeight);
        // The fun clips share a weight of 10, rounded up so that none gets 0: three get (10 + 2) /
        // 3 = 4 each, against 90 for the idle clip. With no fun clips the loop doesn't run, and
        // nothing is divided by zero.
        foreach (string fun in funVideos)
            probability.Add(LoadClip(fighter, fun), (FunWeight + funVideos.Count - 1) / funVideos.Count);
        videoPlayer.Show(body, head, fighter.Measures, mainVideo.At(0));
        // Starts the first clip; after that, the end of each clip calls this method again.
        OnLoopPointReached();
        return true;
    }

    public void InitAvatarIcon(Unit unit)
    {
        Sprite? picture = scene.uiManager.pictures.Find(unit.hero.avatarIcon);
        // Without a picture the ground is hidden too, so no empty coloured square remains.
        avatarIcon.sceneObject.active = avatarBg.sceneObject.active = picture is not null;
        if (picture is null)
            return;
        avatarIcon.sprite = picture;
        avatarIcon.SetNativeSize();
    }

    protected override void Created() => videoPlayer.LoopPointReached += OnLoopPointReached;

    private static FigureClip LoadClip(FigureLook fighter, string name) =>
        fighter.GetClip(UnitAnimator.CombineAnimationName(name, front: true));

    private void OnLoopPointReached()
    {
        // If the draw yields no clip, nothing new is played.
        if (probability.Get().data is { } next)
            videoPlayer.Play(next);
    }
}
