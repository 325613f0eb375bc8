using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.BattleScene.Status;
using Viruzurive.BattleView.Touch;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.BattleScene.Hud.Results;

/// <summary>How a battle ended: who won, what the heroes have learned, and what there is to take home.</summary>
public class UiVictoryPopup : ComponentUnderProfiler, IPointerClickHandler
{
    /// <summary>How dark the sheet behind the result is; with the winners on the field above it, hardly at all.</summary>
    public const float Dark = .82f;
    private const float Clear = .12f;

    private const int MostHeroes = 3;
    private const float LabelSeconds = .7f;
    private const float OfferDelaySeconds = 1;

    private readonly List<VictoryHeroAvatar> heroAvatars = [];
    private HudPictures? pictures;
    private IAudioPlayer? audioPlayer;
    private Routine? experiencesAppearance;
    private bool openAnimationActive;
    private bool closeAnimationActive;
    private bool exit;
    private bool isVictory;

    public required Image shade { get; init; }
    public required SceneObject victory { get; init; }
    public required SceneObject defeat { get; init; }
    public required LocalizedText victoryWord { get; init; }
    public required SceneObject iconsRoot { get; init; }
    public required Func<Transform, VictoryHeroAvatar> iconTemplate { get; init; }

    /// <summary>The layer above everything else in the pop-up, for portraits and labels.</summary>
    public required Transform iconsTopLayer { get; init; }
    public required Transform experienceLabelsTopLayer { get; init; }
    public required RewardView rewards { get; init; }
    public required SceneObject x2Image { get; init; }
    public Button? victoryTipButton { get; init; }

    /// <summary>The window that contains the pop-up, when it isn't shown by a battle itself.</summary>
    public IWidget? window { get; set; }

    /// <summary>Says how to raise the highest level of heroes who have reached it.</summary>
    public Label? limitNote { get; init; }

    private Animator appearanceAnimator => Get<Animator>();
    private CanvasGroup canvasGroup => Get<CanvasGroup>();

    public UiVictoryPopup InitWith(IAudioPlayer audioPlayer)
    {
        this.audioPlayer = audioPlayer;
        return this;
    }

    public void Init(Match match, Team winner, IRewardInfo? reward)
    {
        BattleInjection? injection = BattleInjection.current;
        bool isForTwo = SceneManager.Context is { isForTwo: true };
        Begin(isForTwo || winner == match.team1, injection?.x2ExpModeEnabled == true);
        if (isForTwo)
            victoryWord.key = WinSequence.WordFor(winner == match.team1);
        foreach (string id in (isForTwo ? winner : match.team1).createdUnits.Take(MostHeroes))
        {
            if (GameService.HeroManager.GetById(id) is not { } hero || pictures!.Find(hero.avatarIcon) is not { } face)
                continue;
            ColorSrc ground = hero.avatarBackColor;
            VictoryHeroAvatar avatar = AddHero(id);
            avatar.SetImage(face, new(ground.r, ground.g, ground.b, 1));
            if (isForTwo && winner != match.team1)
                avatar.frame.sprite = world.Picture("portrait/theirs/big");
            UpdateExperience(avatar);
        }
        NameMonuments();
        SetRewardInfo(reward);
    }

    /// <summary>Leaves the upper half to the winners, who still cheer on the field. The victory has been announced there.</summary>
    public void StayOnField()
    {
        victory.active = false;
        shade.alpha = Clear;
    }

    /// <summary>Prepares the pop-up for a battle that wasn't shown. Its heroes are added with <see cref="AddHero"/>.</summary>
    public void Init(bool isVictory)
    {
        Begin(isVictory, isDoubled: false);
        SetRewardInfo(null);
    }

    /// <returns>The hero's avatar, still without a picture.</returns>
    public VictoryHeroAvatar AddHero(string id)
    {
        VictoryHeroAvatar avatar = iconTemplate(iconsRoot.transform);
        avatar.sceneObject.name = id;
        avatar.SetExperience(0);
        heroAvatars.Add(avatar);
        return avatar;
    }

    public void SetRewardInfo(IRewardInfo? reward) => rewards.reward = reward;

    /// <param name="onDone">Called when the pop-up has closed.</param>
    public virtual IEnumerator Show(Action? onDone)
    {
        if (victoryTipButton is not null)
            victoryTipButton.sceneObject.active = false;
        yield return Wait.EndOfFrame;
        SetExperienceTextSize();
        ShowGroup(true);
        world.canvases.LayOut();
        RelinkWinnerIcons();
        openAnimationActive = true;
        appearanceAnimator.Set(BannerClips.Open, true);
        while (openAnimationActive)
            yield return null;

        BattleInjection? injection = BattleInjection.current;
        if (!isVictory && victoryTipButton is not null)
            victoryTipButton.sceneObject.active = injection?.hasTipToPassLevel == true;
        experiencesAppearance = StartRoutine(ShowExperienceLabels());
        injection?.ServicesProvider?.Get<BattleLogicStatusProvider>()?.VictoryPopupShow(isVictory);
        yield return WaitForPopupClose();
        if (injection is { canDoubleExperience: true })
            yield return OfferDoubling(injection);

        closeAnimationActive = true;
        appearanceAnimator.Set(BannerClips.Open, false);
        while (closeAnimationActive)
            yield return null;
        ShowGroup(false);
        onDone?.Invoke();
    }

    public void CloseRequest() => exit = true;

    public virtual void PointerClicked(PointerEventData data) => CloseRequest();

    public void OpenAnimationFinished() => openAnimationActive = false;

    public void CloseAnimationFinished() => closeAnimationActive = false;

    public void ShowLevelVictoryTip() => BattleInjection.current?.ShowLevelVictoryTip();

    public void UpdateExperience(VictoryHeroAvatar avatar)
    {
        string heroId = avatar.sceneObject.name;
        int experience = BattleInjection.current?.GetExperience(heroId) ?? 0;
        if (experience == 0 && BattleInjection.current?.IsHeroMaxLevel(heroId) == true)
            avatar.SetMaxLevel();
        else
            avatar.SetExperience(experience);
    }

    private void NameMonuments()
    {
        if (limitNote is null || BattleInjection.current is not { } injection)
            return;
        string[] monuments =
        [
            .. heroAvatars
                .Select(static avatar => avatar.sceneObject.name)
                .Where(hero => injection.GetExperience(hero) == 0 && injection.IsHeroMaxLevel(hero))
                .Select(injection.GetRaisingMonumentId)
                .Where(static key => key.Length > 0)
                .Distinct()
                .Select(Localization.Loc),
        ];
        limitNote.sceneObject.active = monuments.Length > 0;
        limitNote.text = Localization.Loc("ui/ID_LIMIT_RAISED_BY").Replace("{0}", string.Join(", ", monuments), StringComparison.Ordinal);
    }

    /// <summary>All labels get the size of the smallest.</summary>
    public void SetExperienceTextSize()
    {
        if (heroAvatars.Count == 0)
            return;
        float smallest = heroAvatars.Min(avatar => avatar.experienceTextSize);
        foreach (VictoryHeroAvatar avatar in heroAvatars)
            avatar.experienceTextSize = smallest;
    }

    public void RelinkWinnerIcons()
    {
        foreach (VictoryHeroAvatar avatar in heroAvatars)
        {
            avatar.GetIcon().SetParent(iconsTopLayer);
            avatar.GetExperienceLabel().SetParent(experienceLabelsTopLayer);
        }
    }

    public IEnumerator ShowExperienceLabels()
    {
        foreach (VictoryHeroAvatar avatar in heroAvatars)
        {
            if (!avatar.experienceLabel.sceneObject.active)
                continue;
            avatar.PlayExperienceEffect(LabelSeconds);
            if (audioPlayer is not null)
                yield return audioPlayer.PlaySoundAndWaitUntilFinished("battle_ui_experience_appear");
        }
        experiencesAppearance = null;
    }

    public void ShowExperienceLabelsImmediatly()
    {
        foreach (VictoryHeroAvatar avatar in heroAvatars)
        {
            world.tweens.Kill(avatar);
            avatar.GetExperienceLabel().localScale = Vector3.One;
        }
    }

    public IEnumerator WaitForPopupClose()
    {
        exit = false;
        while (!exit)
            yield return null;
        if (experiencesAppearance is not { ended: false } running)
            yield break;
        running.Stop();
        experiencesAppearance = null;
        ShowExperienceLabelsImmediatly();
    }

    protected override void Created()
    {
        ShowGroup(false);
        pictures = new(world.resources);
        appearanceAnimator.OnStateEnded += state =>
        {
            if (state == BannerClips.Opening)
                OpenAnimationFinished();
            else if (state == BannerClips.Closing)
                CloseAnimationFinished();
        };
    }

    protected override void Frame()
    {
        // A key press that closes a window above this pop-up must not close the pop-up too.
        if (
            canvasGroup.interactable
            && world.input.HasAnswered()
            && UIManager.main is { tookBackKey: false } manager
            && (manager as IWidgetsStatusProvider)?.topWidget == window
        )
            CloseRequest();
    }

    protected override void Destroyed() => pictures?.Release();

    private void Begin(bool isVictory, bool isDoubled)
    {
        this.isVictory = isVictory;
        shade.alpha = Dark;
        (victory.active, defeat.active, x2Image.active) = (isVictory, !isVictory, isDoubled);
        foreach (VictoryHeroAvatar old in heroAvatars)
        {
            // The label and the icon may have been moved to the top layers, so they are destroyed separately.
            old.GetExperienceLabel().sceneObject.Destroy();
            old.GetIcon().sceneObject.Destroy();
            old.sceneObject.Destroy();
        }
        heroAvatars.Clear();
    }

    private IEnumerator OfferDoubling(BattleInjection injection)
    {
        yield return Wait.Seconds(OfferDelaySeconds);
        // A second click on "Click to continue" would refuse the offer before anybody has read it.
        world.pointers.IgnorePresses(OfferDelaySeconds);
        bool? isDoubled = null;
        injection.DoubleExperience(success => isDoubled = success);
        while (isDoubled is null)
            yield return null;
        if (isDoubled is false)
            yield break;
        foreach (VictoryHeroAvatar avatar in heroAvatars)
            UpdateExperience(avatar);
        yield return Wait.EndOfFrame;
        SetExperienceTextSize();
        experiencesAppearance = StartRoutine(ShowExperienceLabels());
        x2Image.active = true;
        yield return WaitForPopupClose();
    }

    private void ShowGroup(bool shown)
    {
        CanvasGroup group = canvasGroup;
        (group.alpha, group.interactable, group.blocksPointer) = (shown ? 1 : 0, shown, shown);
    }
}
