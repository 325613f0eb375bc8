using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pointers;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storehouse;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Rating;

public interface IRateMeView
{
    event Action<int>? OnStarClicked;
    event Action? OnRateMeButtonClicked;
    event Action? OnCloseButtonClicked;

    bool isShown { get; }
    void Open();
    void Close();
    void SetStarsFull(int numberOfStars);
    void SetRewardAmount(int amount);
    void SetRateButtonActive(bool active);

    /// <summary>Lets the gold fly as soon as the window is open. The window then closes by itself.</summary>
    void AnimateReward(int rewardAmount);
}

public sealed class RateMeView : Widget, IRateMeView
{
    private Routine? congratulation;

    public event Action<int>? OnStarClicked;
    public event Action? OnRateMeButtonClicked;
    public event Action? OnCloseButtonClicked;

    public required RateMeStarsLayout starsLayout { get; init; }
    public required LocalizedText rateMeLocalization { get; init; }
    public required Label rateMeLabel { get; init; }
    public required Button rateButton { get; init; }

    /// <summary>The question, which is hidden while the player is thanked.</summary>
    public required SceneObject question { get; init; }

    public IGameServicesProvider? serviceProvider { get; set; }

    /// <summary>Whether the window is shown. A window that is closing counts as hidden, since the thanks open it again.</summary>
    public bool isShown => state != State.Closed && !isLeaving;

    public override void Open()
    {
        congratulation?.Stop();
        question.active = rateButton.sceneObject.active = starsLayout.isAsking = true;
        WhenFree(base.Open);
    }

    /// <summary>Reports every way of closing the window, because the caller waits for an answer.</summary>
    public override void Close()
    {
        if (!isShown)
            return;
        base.Close();
        OnCloseButtonClicked?.Invoke();
    }

    public void RateButtonClicked() => OnRateMeButtonClicked?.Invoke();

    public void SetStarsFull(int numberOfStars) => starsLayout.Fill(numberOfStars);

    public void SetRewardAmount(int amount) => rateMeLocalization.SetParameter("REWARD", amount.ToString(CultureInfo.InvariantCulture));

    public void SetRateButtonActive(bool active)
    {
        rateButton.interactable = active;
        rateButton.offReason = active ? null : new(Localization.Loc("rateme/ID_RATEME_ABOUT"), "");
    }

    public void AnimateReward(int rewardAmount)
    {
        question.active = rateButton.sceneObject.active = starsLayout.isAsking = false;
        congratulation?.Stop();
        congratulation = StartRoutine(Congratulate(rewardAmount));
    }

    protected override void Created()
    {
        base.Created();
        starsLayout.OnStarsSelected += stars => OnStarClicked?.Invoke(stars);
    }

    private IEnumerator Congratulate(int rewardAmount)
    {
        const float SecondsToSee = .7f;
        while (state != State.Opened)
            yield return null;
        yield return Wait.Seconds(SecondsToSee);
        // Without a counter for the gold, the window stays until the player closes it.
        if (
            serviceProvider?.Get<IResourceCollectAnimator>() is not { } animator
            || serviceProvider.Get<IMetagameView>() is not { } counters
        )
            yield break;
        foreach (Letter letter in rateMeLabel.block.letters.ToArray())
        {
            if (letter.Picture is not { } picture)
                continue;
            animator.ShowWithCurrencyId(
                CurrencyIds.Gold,
                picture,
                new(rateMeLabel.MiddleOf(letter), 0),
                counters.GetCurrencyIconPosition(CurrencyIds.Gold), // which has counted the gold already
                particlesScale: 1,
                rewardAmount,
                blockInput: true,
                Close
            );
        }
    }
}

/// <summary>A row of stars that the player taps or swipes over.</summary>
public sealed class RateMeStarsLayout : ComponentUnderProfiler, IDragHandler, IPointerClickHandler
{
    public event Action<int>? OnStarsSelected;

    /// <summary>The full stars from left to right, each over its empty one.</summary>
    public required Image[] stars { get; init; }
    public bool isAsking { get; set; } = true;

    public void Fill(int count)
    {
        for (int i = 0; i < stars.Length; i++)
            stars[i].sceneObject.active = i < count;
    }

    public void PointerClicked(PointerEventData data) => Select(data);

    public void DragBegan(PointerEventData data) => Select(data);

    public void Dragged(PointerEventData data) => Select(data);

    public void DragEnded(PointerEventData data) { }

    private void Select(PointerEventData data)
    {
        if (!isAsking || !data.isPrimary)
            return;
        int count = stars.Length;
        while (count > 0 && stars[count - 1].rectangle is var star && star.ToLocal(data.position).X < star.rect.Left)
            count--;
        OnStarsSelected?.Invoke(count);
    }
}
