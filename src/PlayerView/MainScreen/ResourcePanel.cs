/*
 * Shows how much of one currency the player has, and lets the number lag behind while a gain is
 * still flying to it. The text is made from two values, the amount last set and the part still
 * expected, and Write combines them after each change of either. SetAmount can also start a pulse
 * that colours and swells the label.
 */
using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.PlayerView.MainScreen;

/// <summary>The counter of a currency. Holding it explains what the currency is for.</summary>
public sealed class ResourcePanel : ElementWithTooltip
{
    private const float GrowSeconds = 1;
    private const float Grown = 2;

    private Sequence? currentAnimation;
    /// <summary>
    /// Read once at creation. If each pulse took the colour at its start, one that interrupts
    /// another would take the tint for the default and leave it there.
    /// </summary>
    private Vector4 defaultColor;
    private int shownAmount;
    private int expected;

    public event Action<string>? OnAddButtonClicked;

    public required string currencyId { get; init; }
    public required Label amount { get; init; }
    public RectTransform? icon { get; init; }

    /// <summary>The plus, which leads to a shop; none for a currency that no shop has.</summary>
    public SceneObject? more { get; init; }

    public int maxVisibleAmount { get; init; } = 999999;
    public Vector4 increaseAnimationColor { get; init; } = new(0, 1, 0, 1);
    public Vector4 decreaseAnimationColor { get; init; } = new(1, 0, 0, 1);

    public string resourceId => currencyId;
    /// <summary>
    /// Without an icon, the middle of the whole counter serves as the target.
    /// </summary>
    public Vector3 iconPosition => new((icon ?? sceneObject.rectangle).worldMiddle, 0);
    protected override string tooltipText =>
        TextStyles.Titled(Localization.Loc(TextKey), "\n" + Localization.Loc(TextKey + "_DESCRIPTION"));
    /// <summary>
    /// An id "gold" would give "default/ID_GOLD" for the title, and the same key with
    /// "_DESCRIPTION" for the text below it.
    /// </summary>
    private string TextKey => "default/ID_" + currencyId.ToUpperInvariant();

    public void AddButtonClicked() => OnAddButtonClicked?.Invoke(currencyId);

    /// <summary>
    /// Works through transparency instead of switching the plus off, so its active state is left
    /// alone. The group is added at the first call.
    /// </summary>
    public void LetReachMore(bool reachable)
    {
        if (more is not null)
            (more.Find<CanvasGroup>() ?? more.Add<CanvasGroup>()).alpha = reachable ? 1 : 0;
    }

    public void SetAmount(int value, CurrencyChangedAnimation changedAnimation)
    {
        shownAmount = value;
        Write();
        if (changedAnimation != CurrencyChangedAnimation.None)
            Animate(changedAnimation == CurrencyChangedAnimation.Increase ? increaseAnimationColor : decreaseAnimationColor);
    }

    /// <summary>Adds an amount that is still flying to the counter.</summary>
    public void Expect(int more)
    {
        expected += more;
        Write();
    }

    public void Receive(int arrived)
    {
        // More may arrive than was announced; without the floor, the counter would then show more
        // than was set.
        expected = Math.Max(0, expected - arrived);
        Write();
    }

    protected override void Created()
    {
        base.Created();
        defaultColor = amount.color;
    }

    /// <summary>
    /// With 120 set and 50 expected it shows 70, and 120 once the 50 have arrived. The floor of 0
    /// covers a gain that is announced before the amount rises. The cap limits only the text, not
    /// shownAmount.
    /// </summary>
    private void Write() =>
        amount.text = Math.Min(Math.Max(0, shownAmount - expected), maxVisibleAmount).ToString(CultureInfo.InvariantCulture);

    private void Animate(Vector4 colour)
    {
        amount.color = colour;
        // Two pulses would write the same scale against each other, so the running one ends first.
        currentAnimation?.Kill();
        Transform label = amount.transform;
        currentAnimation = world.tweens.Sequence();
        // The label swells to double size in one second and shrinks back in another; only then
        // does it regain its colour.
        currentAnimation
            .Append(world.tweens.To(() => label.localScale, value => label.localScale = value, new Vector3(Grown), GrowSeconds))
            .Append(world.tweens.To(() => label.localScale, value => label.localScale = value, Vector3.One, GrowSeconds))
            .Then(() =>
            {
                amount.color = defaultColor;
                currentAnimation = null;
            })
            .For(this);
    }
}
