/*
 * Shows one adventure in a window and keeps it up to date while it is open. FillWith stores the
 * info, fills everything once and then subscribes: a change of time or price updates its own
 * label, any other change runs Fill again. Forget undoes the subscriptions when the window becomes
 * inactive or is destroyed, so currentInfo is set only while the view listens. Smaller components
 * choose what is seen: the header by type, the buttons by state, the story lines by their text,
 * the time label by length. Clicks leave the view as events.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Pictures;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.Metagame.Adventures.Window;

public interface IAdventureDisplayView
{
    event Action OnSelectHero;
    event Action OnChangeTask;
    event Action OnInterruptTask;
    event Action OnClaimReward;

    /// <summary>
    /// Expects an adventure that is under way, since an inactive one makes the view close itself;
    /// AdventureDisplay checks this first.
    /// </summary>
    void FillWith(IAdventureInfo info);
    void Open();
}

/// <summary>The window of an adventure. Its story has three parts, each shown once it has happened.</summary>
public sealed class AdventureDisplayView : Widget, IAdventureDisplayView
{
    private IInfoWidget? infoWidget;
    /// <summary>
    /// The info whose events the view is subscribed to, or null when there is none. Forget needs it
    /// to unsubscribe from the right object.
    /// </summary>
    private IAdventureInfo? currentInfo;

    public event Action? OnSelectHero;
    public event Action? OnChangeTask;
    public event Action? OnInterruptTask;
    public event Action? OnClaimReward;

    public required AdventureDisplayViewHeader header { get; init; }
    public required Label experienceLabel { get; init; }
    public required Label restrictionsLabel { get; init; }
    public required Label descriptionLabel { get; init; }
    public required StoryLine postcard { get; init; }
    public required StoryLine outcome { get; init; }
    public required Label refreshPriceLabel { get; init; }
    public required Label interruptionPriceLabel { get; init; }
    public required TextTimerView durationLabel { get; init; }
    public required AdventureDisplayViewActionsPanel actionsPanel { get; init; }
    public required AdventureDisplayViewTimeLabel timeLabel { get; init; }
    public required SceneObject freePriceLabel { get; init; }

    /// <summary>The panel with the price for bringing the hero home, and its coin.</summary>
    public required SceneObject interruptionPricePanel { get; init; }
    public required SceneObject restrictionsPanel { get; init; }
    public required StandingHeroView heroAvatar { get; init; }

    /// <summary>
    /// May be null; the button for the explanation then does nothing.
    /// </summary>
    public void SetInfoWidget(IInfoWidget? widget) => infoWidget = widget;

    public void FillWith(IAdventureInfo info)
    {
        // The kept window is filled again on each showing. Without this, a second call would add
        // the handlers twice, or leave the view listening to an earlier info.
        Forget();
        currentInfo = info;
        Fill();
        info.OnTimeChanged += timeLabel.Show;
        info.OnInterruptPriceChanged += ShowPrice;
        info.OnInfoChanged += Fill;
    }

    public void SelectHero() => OnSelectHero?.Invoke();

    public void ChangeTask() => OnChangeTask?.Invoke();

    public void InterruptTask() => OnInterruptTask?.Invoke();

    public void ClaimReward() => OnClaimReward?.Invoke();

    public void ShowAdventuresInfo() =>
        infoWidget?.ShowWithTextId("adventures/ID_ADVENTURES_MODE_INFO_HEADER", "adventures/ID_ADVENTURES_MODE_INFO_DESCRIPTION");

    protected override void OnBecameInactive()
    {
        base.OnBecameInactive();
        // The info can outlive the open window, so its events mustn't go on filling a hidden one.
        Forget();
    }

    protected override void Destroyed()
    {
        // Covers a window destroyed while still open. If Forget has already run, it finds null and
        // returns.
        Forget();
        base.Destroyed();
    }

    /// <summary>
    /// Redraws everything from the current info. It is also the handler of OnInfoChanged, so it
    /// must not rely on which value changed.
    /// </summary>
    private void Fill()
    {
        if (currentInfo is not { } info)
            return;
        if (info.adventureState == AdventureState.NotActive)
        {
            // The adventure ended while the window was open. The old texts are left as they are,
            // since nobody will see them.
            Close();
            return;
        }
        header.Show(info.adventureType);
        (experienceLabel.text, durationLabel.time) = (info.experienceReward, info.duration);
        (restrictionsLabel.text, descriptionLabel.text) = (info.restrictions, info.description);
        postcard.Tell(info.postcard);
        outcome.Tell(info.outcome);
        // The prices come as text written with the invariant culture and are read back the same
        // way; text that isn't a whole number throws.
        refreshPriceLabel.ShowPrice("gold", int.Parse(info.refreshPrice, CultureInfo.InvariantCulture));
        ShowPrice(info.interruptionPrice);
        actionsPanel.Show(info.adventureState);
        // A completed adventure has nothing left to count down to.
        timeLabel.sceneObject.active = info.adventureState != AdventureState.Completed;
        timeLabel.Show(info.secondsTillNextState);
        // Exactly one of the two is shown on the stage: the hero, or the notice that says who is
        // wanted.
        IHeroResource? hero = info.participantAvatar;
        (heroAvatar.sceneObject.active, restrictionsPanel.active) = (hero is not null, hero is null);
        hero?.ConnectToPortrait(heroAvatar);
    }

    /// <summary>
    /// Serves both Fill and the price event. The free label depends on the exact text "0", which is
    /// how AdventureInfo writes zero: 59 seconds left give "0" and the free label, 125 give "3" and
    /// the coin.
    /// </summary>
    private void ShowPrice(string price)
    {
        interruptionPriceLabel.ShowPrice("gold", int.Parse(price, CultureInfo.InvariantCulture));
        (freePriceLabel.active, interruptionPricePanel.active) = (price == "0", price != "0");
    }

    /// <summary>
    /// Can be called at any time and any number of times. The handlers match those added in
    /// FillWith, and one added there has to be removed here too.
    /// </summary>
    private void Forget()
    {
        if (currentInfo is null)
            return;
        currentInfo.OnTimeChanged -= timeLabel.Show;
        currentInfo.OnInterruptPriceChanged -= ShowPrice;
        currentInfo.OnInfoChanged -= Fill;
        currentInfo = null;
    }
}

/// <summary>A part of the story, whose place is kept until it has happened.</summary>
public sealed class StoryLine : ComponentUnderProfiler
{
    /// <summary>
    /// The opacity of a part that hasn't happened yet: faint, but still holding its place.
    /// </summary>
    private const float Waiting = .4f;

    public required Image paper { get; init; }
    public required Image icon { get; init; }
    public required Label text { get; init; }

    /// <summary>
    /// An empty story means that this part is still to come: the paper and icon fade to .4 and the
    /// icon's effect is turned fully on. Null isn't allowed, as the length is read.
    /// </summary>
    public void Tell(string story)
    {
        text.text = story;
        paper.alpha = icon.alpha = story.Length > 0 ? 1 : Waiting;
        icon.effectAmount = story.Length > 0 ? 0 : 1;
    }
}

/// <param name="stage">The land where the hero stands.</param>
public sealed record AdventureDisplayViewHeaderBackgroundColor(
    AdventureType adventureType,
    Vector4 backgroundColor,
    string nameKey,
    string stage
);

/// <summary>The window's header, whose colour shows how rare the adventure is.</summary>
public sealed class AdventureDisplayViewHeader : ComponentUnderProfiler
{
    public required AdventureDisplayViewHeaderBackgroundColor[] colors { get; init; }
    public required LocalizedText title { get; init; }
    public required LentPicture stage { get; init; }

    /// <summary>
    /// A type without an entry, such as None while there is no goal, changes nothing, so the last
    /// colour, title and stage remain.
    /// </summary>
    public void Show(AdventureType type)
    {
        if (Array.Find(colors, color => color.adventureType == type) is not { } found)
            return;
        // The tint goes to the Image on this component's own object, so one has to be there.
        Get<Image>().color = found.backgroundColor;
        title.key = found.nameKey;
        stage.Show(found.stage);
    }
}

public sealed class AdventureDisplayViewActionsPanel : ComponentUnderProfiler
{
    public required SceneObject selectHeroButton { get; init; }
    public required SceneObject refreshButton { get; init; }
    public required SceneObject finishButton { get; init; }
    public required SceneObject claimButton { get; init; }

    /// <summary>
    /// Waiting for a hero shows two buttons, a running or a completed adventure one, and any other
    /// state none. A new state therefore starts without buttons until it is added here.
    /// </summary>
    public void Show(AdventureState state)
    {
        selectHeroButton.active = refreshButton.active = state == AdventureState.WaitingForHero;
        finishButton.active = state == AdventureState.InProgress;
        claimButton.active = state == AdventureState.Completed;
    }
}

/// <summary>Counts down how long somebody waits for a hero, or how long the hero is away: a day and more in days.</summary>
public sealed class AdventureDisplayViewTimeLabel : ComponentUnderProfiler
{
    /// <summary>
    /// Seconds in a day, 24 × 60 × 60.
    /// </summary>
    private const int Day = 86400;

    public required TextTimerView daysTimerView { get; init; }
    public required TextTimerView hoursTimerView { get; init; }

    public void Show(int seconds)
    {
        // 86400 seconds still count as days, 86399 as hours. The choice is made anew on each call,
        // so the label changes over by itself during the countdown, and only the visible timer
        // gets the time.
        bool isLong = seconds >= Day;
        (daysTimerView.sceneObject.active, hoursTimerView.sceneObject.active) = (isLong, !isLong);
        (isLong ? daysTimerView : hoursTimerView).time = seconds;
    }
}
