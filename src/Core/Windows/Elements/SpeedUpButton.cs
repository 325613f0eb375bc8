using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Windows.Elements;

/// <summary>A button beside something that takes time. It finishes that at once for a price.</summary>
public sealed class SpeedUpButton : ComponentUnderProfiler
{
    private const string FreeId = "default/ID_COMPLETE_ACTION_FREE";

    private Routine? hiding;
    private Action<string>? clickedCallback;

    public required Image currencyIcon { get; init; }
    public required LocalizedText priceLocalizer { get; init; }
    public required Label priceText { get; init; }
    public required string currency { get; set; }
    public float visibleDuration { get; set; } = 3;
    public bool isShown => Group.interactable;

    private CanvasGroup Group => Get<CanvasGroup>();

    public void SetVisibleDuration(float seconds) => visibleDuration = seconds;

    /// <param name="elementId">What is finished; the callback gets it back.</param>
    /// <param name="aligment">
    /// The point of the parent at which the button hangs. The pivot is the button's own point that comes to lie there.
    /// </param>
    /// <param name="hide">Whether the button disappears by itself after a while.</param>
    public void Show(
        string elementId,
        Sprite? currencyIcon,
        int price,
        Vector2 aligment,
        Vector2 pivot,
        Vector2 offset,
        Transform parent,
        Action<string>? clickedCallback,
        bool hide
    )
    {
        sceneObject.name = elementId;
        this.currencyIcon.sprite = currencyIcon;
        SetPrice(price);

        RectTransform place = sceneObject.rectangle;
        Transform? home = place.parent;
        place.SetParent(parent);
        (place.pivot, place.anchorMin, place.anchorMax, place.anchoredPosition) = (pivot, aligment, aligment, offset);
        place.SetParent(home);
        place.SetAsLastSibling();

        this.clickedCallback = clickedCallback;
        SetVisible(true);
        StartRoutine(AnswerOnceSeen());
        hiding?.Stop();
        hiding = hide ? StartRoutine(HideLater()) : null;
    }

    public void SetPrice(int value)
    {
        bool free = value < 1;
        priceLocalizer.key = free ? FreeId : "";
        currencyIcon.sceneObject.active = !free;
        if (free)
            currencyIcon.sprite = null;
        else
            priceText.ShowPrice(currency, value);
    }

    public void SetTimeLeft(int timeLeft)
    {
        if (timeLeft == 0)
            Hide();
    }

    public void OnClick()
    {
        hiding?.Stop();
        clickedCallback?.Invoke(sceneObject.name);
        Hide();
    }

    public void Hide()
    {
        SetVisible(false);
        hiding?.Stop(); // or it would hide what is shown next
        hiding = null;
    }

    // It comes up beside the pointer and costs something. On a slow computer the player may have clicked at what lies below it meanwhile.
    private IEnumerator AnswerOnceSeen()
    {
        Group.blocksPointer = false;
        yield return null;
        Group.blocksPointer = isShown;
    }

    private IEnumerator HideLater()
    {
        yield return Wait.Seconds(visibleDuration);
        Hide();
    }

    private void SetVisible(bool visible) => (Group.alpha, Group.interactable, Group.blocksPointer) = (visible ? 1 : 0, visible, visible);
}
