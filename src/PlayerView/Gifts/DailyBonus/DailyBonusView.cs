/*
 * Draws the week of gifts and takes the press that claims today's. SetDailyBonusInfo spreads the
 * days over the panels, and each DailyBonusPanel styles itself as claimed, today's or upcoming. A
 * press locks the window and raises OnClosedButtonClicked; the controller then has the gift
 * applied and the view closed. Meanwhile the panel of the day tells the reward's effects where to
 * start.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Player.Rewards;

namespace Viruzurive.PlayerView.Gifts.DailyBonus;

/// <summary>The window with a week of gifts, and the button that takes today's.</summary>
public sealed class DailyBonusView : Widget, IDailyBonusView
{
    /// <summary>
    /// Despite its name it is raised when the gift is taken, before the window closes.
    /// </summary>
    public event Action? OnClosedButtonClicked;

    /// <summary>
    /// Must stand in the order of the week's days, since both filling and effects find a panel by
    /// its index.
    /// </summary>
    public required DailyBonusPanel[] dailyBonuses { get; init; }

    public void SetDailyBonusInfo(IReadOnlyList<IDailyBonusInfo> week)
    {
        // The panels set the count, so the list needs at least as many days as there are panels.
        for (int i = 0; i < dailyBonuses.Length; i++)
            dailyBonuses[i].FillWith(week[i]);
    }

    public IApplyRewardEffectParametersProvider GetApplyRewardEffectProvider(int weekDayIndex) => dailyBonuses[weekDayIndex];

    public void DestroyView() => sceneObject.Destroy();

    /// <summary>The back key leaves the gift for later: only the button takes it.</summary>
    public override void GoBack()
    {
        // Once the button is pressed the back key is ignored as well, so the window stays while
        // the reward's effects run.
        if (canvasGroup is not { interactable: false })
            base.GoBack();
    }

    public void CloseButtonClicked()
    {
        if (canvasGroup is { interactable: false })
            return;
        // Blocks a second press and the back key. Nothing here unlocks it again, as the controller
        // destroys the view after it closes.
        if (canvasGroup is not null)
            canvasGroup.interactable = false;
        OnClosedButtonClicked?.Invoke();
    }
}

public sealed class DailyBonusPanel : ComponentUnderProfiler, IDailyBonusIconPortrait, IApplyRewardEffectParametersProvider
{
    private const float EffectScale = .5f,
        ClaimedOpacity = .5f;

    /// <summary>
    /// Kept from FillWith because the effects are asked for later, when the day's info is no longer
    /// at hand.
    /// </summary>
    private bool isChest;

    public required SceneObject claimedObj { get; init; }
    public required SceneObject todayObj { get; init; }
    public required SceneObject upcomingObj { get; init; }
    public required Image icon { get; init; }
    public required LocalizedText headerId { get; init; }
    public required Label nameText { get; init; }
    public required LocalizedText nameId { get; init; }
    public required EventMarker amount { get; init; }
    public required LocalizedText dayNumber { get; init; }
    public Material grayscaleMaterial { get; init; } = Material.Grey;

    public void FillWith(IDailyBonusInfo info)
    {
        isChest = info.isChest;
        nameId.key = info.nameId;
        // The resource puts the picture in by itself, reaching this panel's icon through
        // GetIconRenderingComponent.
        info.iconResource.ConnectToPortrait(this);
        amount.SetEventsTotal(info.amount);
        headerId.key = info.headerId;
        dayNumber.SetParameter("NUMBER", info.indexInWeek);
        bool isClaimed = info.type == DailyBonusDayType.Claimed;
        claimedObj.active = isClaimed;
        todayObj.active = info.type == DailyBonusDayType.Today;
        upcomingObj.active = info.type == DailyBonusDayType.Upcoming;
        // Both cases are set outright, so a panel that is filled again loses its former look.
        icon.material = isClaimed ? grayscaleMaterial : Material.Plain;
        icon.alpha = nameText.alpha = isClaimed ? ClaimedOpacity : 1;
    }

    /// <summary>
    /// Gives null when the icon isn't of the wanted type.
    /// </summary>
    public T? GetIconRenderingComponent<T>()
        where T : class => icon as T;

    /// <summary>
    /// The effect starts from the middle of the icon, whichever item is asked for. Money flies as
    /// the icon's own sprite at half scale; a chest passes no sprite and keeps full scale.
    /// </summary>
    public IRewardItemEffectsParametersConfig GetItemApplyEffectConfig(string itemId) =>
        new RewardItemEffectsParametersConfig(new(icon.rectangle.worldMiddle, 0), isChest ? null : icon.sprite, isChest ? 1 : EffectScale);
}
