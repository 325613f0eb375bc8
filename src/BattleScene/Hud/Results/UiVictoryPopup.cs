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
using Viruzurive.Engine.Pointers;

namespace Viruzurive.BattleScene.Hud.Results;

/// <summary>How a battle ended: who won, what the heroes have learned, and what there is to take home.</summary>
public class UiVictoryPopup : ComponentUnderProfiler, IPointerClickHandler
{
    /// <summary>How dark the sheet behind the result is. While the winners cheer on the field above it, there is none.</summary>
    public const float Dark = .82f;

    private const int MostHeroes = 3;
    private const float SmallSign = .45f;
    private const float LabelSeconds = .7f,
        OfferDelaySeconds = 1,
        GlanceSeconds = 1.1f;

    /// <summary>The time from one thing to the next: half a beat of the fanfare, hardly any for a hurried player, and a breath after a defeat.</summary>
    private const float Step = Fanfare.Beat / 2,
        HurriedStep = .05f,
        QuietStep = .3f;

    /// <summary>The middle of the sign that says who has won, here or on the field before.</summary>
    private static readonly Vector2 sign = new(0, 150),
        banner = new(0, -190);

    private readonly List<VictoryHeroAvatar> heroAvatars = [];
    private HudPictures? pictures;
    private IAudioPlayer? audioPlayer;
    private Routine? appearance;
    private bool openAnimationActive;
    private bool closeAnimationActive;
    private bool exit;
    private bool isVictory;
    private bool isHurried;
    private bool isAllThere;

    public required Image shade { get; init; }

    /// <summary>The dusk at the field's lower edge, before which the heroes are easily seen.</summary>
    public required SceneObject dusk { get; init; }
    public required SceneObject victory { get; init; }
    public required SceneObject defeat { get; init; }
    public required SceneObject iconsRoot { get; init; }
    public required Func<Transform, VictoryHeroAvatar> iconTemplate { get; init; }

    /// <summary>The layer above everything else in the pop-up, for portraits and labels.</summary>
    public required Transform iconsTopLayer { get; init; }
    public required Transform experienceLabelsTopLayer { get; init; }
    public required RewardView rewards { get; init; }
    public required SceneObject x2Image { get; init; }
    public Button? victoryTipButton { get; init; }

    /// <summary>Where everything flies from after a victory, as from a chest.</summary>
    public required RectTransform mouth { get; init; }

    /// <summary>What is read once everything is there.</summary>
    public required CanvasGroup notes { get; init; }

    /// <summary>The window that contains the pop-up, when it isn't shown by a battle itself.</summary>
    public IWidget? window { get; set; }

    /// <summary>Says why heroes have learned nothing more, and what of the spoils found no room.</summary>
    public Label? limitNote { get; init; }

    private Animator appearanceAnimator => Get<Animator>();
    private CanvasGroup canvasGroup => Get<CanvasGroup>();
    private Arrival arrival => isVictory ? Arrival.Thrown : Arrival.Quiet;
    private float step =>
        isHurried ? HurriedStep
        : isVictory ? Step
        : QuietStep;
    private IEnumerable<RectTransform> spoils =>
        rewards.sceneObject.active
            ? rewards.rewardItems.Where(static item => item.sceneObject.active).Select(static item => item.sceneObject.rectangle)
            : [];

    public UiVictoryPopup InitWith(IAudioPlayer audioPlayer)
    {
        this.audioPlayer = audioPlayer;
        return this;
    }

    public void Init(Match match, Team winner, IRewardInfo? reward) => Init(match, winner, reward, isWon: winner == match.team1);

    /// <param name="isWon">Whether it counts as a victory: a server may refuse one.</param>
    public void Init(Match match, Team winner, IRewardInfo? reward, bool isWon)
    {
        BattleInjection? injection = BattleInjection.current;
        Begin(isWon, injection?.x2ExpModeEnabled == true);
        foreach (string id in match.team1.createdUnits.Take(MostHeroes))
        {
            if (GameService.HeroManager.GetById(id) is not { } hero || pictures!.Find(hero.avatarIcon) is not { } face)
                continue;
            ColorSrc ground = hero.avatarBackColor;
            VictoryHeroAvatar avatar = AddHero(id);
            avatar.SetImage(face, new(ground.r, ground.g, ground.b, 1));
            UpdateExperience(avatar);
        }
        TellLimits();
        SetRewardInfo(reward);
    }

    /// <summary>Leaves the upper half to the winners, who still cheer on the field. The victory's sign hangs small beside them.</summary>
    public void StayOnField()
    {
        (dusk.active, shade.alpha) = (true, 0);
        victory.rectangle.Pin(new(0, 1), new(12, -12), victory.rectangle.sizeDelta);
        victory.transform.localScale = new(SmallSign);
        mouth.anchoredPosition = banner;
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

    public void SetRewardInfo(IRewardInfo? reward)
    {
        rewards.reward = reward;
        for (int i = 0; i < Math.Min(reward?.rewardsTotal ?? 0, rewards.rewardItems.Length); i++)
        {
            string id = reward!.GetRewardId(i);
            bool isChest = BattleInjection.current?.CanOpenChest(id) == true;
            rewards.rewardItems[i].Get<WonChest>().Show(isChest ? id : null, reward.GetRewardSpriteAt(i), reward.GetRewardAmountAt(i));
        }
    }

    /// <param name="onDone">Called when the pop-up has closed.</param>
    public virtual IEnumerator ShowCoroutine(Action? onDone)
    {
        if (victoryTipButton is not null)
            victoryTipButton.sceneObject.active = false;
        yield return Wait.EndOfFrame;
        ShowGroup(true);
        world.canvases.LayOut();
        SetExperienceTextSize();
        openAnimationActive = true;
        appearanceAnimator.Set(BannerClips.Open, true);
        appearance = StartRoutine(BringAll());
        exit = false;
        while (openAnimationActive || !isAllThere)
        {
            if (exit && !isAllThere)
                BringAllAtOnce();
            yield return null;
        }

        BattleInjection? injection = BattleInjection.current;
        if (!isVictory && victoryTipButton is not null)
            victoryTipButton.sceneObject.active = injection?.hasTipToPassLevel == true;
        injection?.ServicesProvider?.Get<BattleLogicStatusProvider>()?.VictoryPopupShow(isVictory);
        appearance = StartRoutine(ShowExperienceLabels());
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

    /// <summary>All labels get the size of the smallest.</summary>
    public void SetExperienceTextSize()
    {
        VictoryHeroAvatar[] read = [.. heroAvatars.Where(static avatar => avatar.experienceLabel.sceneObject.active)];
        if (read.Length == 0)
            return;
        float smallest = read.Min(static avatar => avatar.experienceTextSize);
        foreach (VictoryHeroAvatar avatar in read)
            avatar.experienceTextSize = smallest;
    }

    public void RelinkWinnerIcons()
    {
        foreach (VictoryHeroAvatar avatar in heroAvatars)
        {
            Arrival.Finish(avatar.sceneObject.rectangle); // or the last one's words keep the place of a head that still swells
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
            if (!isHurried && audioPlayer is not null)
                yield return audioPlayer.PlaySoundAndWaitUntilFinished("battle_ui_experience_appear");
            else
            {
                audioPlayer?.PlaySound("battle_ui_experience_appear");
                yield return Wait.Seconds(step);
            }
        }
    }

    public void ShowExperienceLabelsImmediatly()
    {
        foreach (VictoryHeroAvatar avatar in heroAvatars)
            avatar.FinishExperienceEffect();
    }

    /// <summary>Waits until the player goes on. Labels that are still to come then come at once.</summary>
    public IEnumerator WaitForPopupClose()
    {
        exit = false;
        while (!exit)
            yield return null;
        appearance?.Stop();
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
        if (canvasGroup.interactable && world.TakeAnswerIn(window))
            CloseRequest();
    }

    protected override void Destroyed() => pictures?.Release();

    private void Begin(bool isVictory, bool isDoubled)
    {
        (this.isVictory, isHurried, isAllThere) = (isVictory, false, false);
        (shade.alpha, notes.alpha, mouth.anchoredPosition) = (Dark, 0, sign);
        (victory.active, defeat.active, dusk.active, x2Image.active) = (isVictory, !isVictory, false, isDoubled);
        ArrangeThings(true);
        foreach (VictoryHeroAvatar old in heroAvatars)
        {
            // The label and the icon may have been moved to the top layers, so they are destroyed separately.
            old.GetExperienceLabel().sceneObject.Destroy();
            old.GetIcon().sceneObject.Destroy();
            old.sceneObject.Destroy();
        }
        heroAvatars.Clear();
    }

    private void TellLimits()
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
        string toRaise =
            monuments.Length > 0
                ? Localization.Loc("ui/ID_LIMIT_RAISED_BY").Replace("{0}", string.Join(", ", monuments), StringComparison.Ordinal)
                : "";
        limitNote.text = string.Join(" · ", new[] { injection.TellLackOfRoom(), toRaise }.Where(static note => note.Length > 0));
        limitNote.sceneObject.active = limitNote.text.Length > 0;
    }

    /// <summary>Brings the heroes, then their spoils, one after the other.</summary>
    private IEnumerator BringAll()
    {
        ArrangeThings(false); // from now on they move
        RectTransform[] heroes = [.. heroAvatars.Select(static avatar => avatar.sceneObject.rectangle)],
            things = [.. spoils];
        foreach (RectTransform thing in (RectTransform[])[.. heroes, .. things])
            Arrival.Hide(thing);
        yield return Bring(heroes);
        RelinkWinnerIcons();
        yield return Bring(things);
        TellAllIsThere();
    }

    private IEnumerator Bring(RectTransform[] things)
    {
        foreach (RectTransform thing in things)
        {
            arrival.Bring(thing, mouth.worldMiddle);
            yield return Wait.Seconds(step);
        }
        if (things.Length > 0)
            yield return Wait.Seconds(arrival.Seconds - step);
    }

    private void BringAllAtOnce()
    {
        isHurried = true;
        appearance?.Stop();
        foreach (VictoryHeroAvatar avatar in heroAvatars)
            Arrival.Finish(avatar.sceneObject.rectangle);
        foreach (RectTransform thing in spoils)
            Arrival.Finish(thing);
        RelinkWinnerIcons();
        TellAllIsThere();
    }

    private void TellAllIsThere()
    {
        if (isAllThere)
            return;
        isAllThere = true;
        if (isHurried) // and goes on clicking, so that he would never see what he has got
            world.pointers.IgnorePresses(GlanceSeconds);
        world.tweens.To(() => notes.alpha, value => notes.alpha = value, 1, LabelSeconds).For(notes);
    }

    /// <summary>Whether the rows keep everything in its place.</summary>
    private void ArrangeThings(bool areKept) => iconsRoot.Get<Row>().enabled = rewards.Get<Row>().enabled = areKept;

    private IEnumerator OfferDoubling(BattleInjection injection)
    {
        yield return Wait.Seconds(OfferDelaySeconds);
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
        appearance = StartRoutine(ShowExperienceLabels());
        x2Image.active = true;
        yield return WaitForPopupClose();
    }

    private void ShowGroup(bool shown)
    {
        CanvasGroup group = canvasGroup;
        (group.alpha, group.interactable, group.blocksPointer) = (shown ? 1 : 0, shown, shown);
    }
}
