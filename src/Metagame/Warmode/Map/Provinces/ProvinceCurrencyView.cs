/*
 * Draws one currency's badge and answers questions about it. SetAmount is the centre: it scales
 * the bar by amount and limit, swaps the line's sprite, switches the rays, and starts or stops the
 * pulse. The limit and the currency therefore have to be set before the amount. When the currency
 * is collected, GetResourceCollectionEffectConfig hands out a small description of the flight,
 * with the icon's place on the screen at that moment.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;
using Viruzurive.Engine.Tweens;
using Viruzurive.Player.Storehouse;

namespace Viruzurive.Metagame.Warmode.Map.Provinces;

/// <summary>A badge: the currency's icon, and a bar that fills up to the province's limit and pulses there.</summary>
public sealed class ProvinceCurrencyView : ProvinceCurrencyViewBase
{
    private const float Faded = .2f;
    private const float FadeSeconds = 1;

    private int currencyAmount;
    /// <summary>
    /// Not null exactly while the badge pulses, so it also tells SetAmount whether there is a pulse
    /// to stop.
    /// </summary>
    private Sequence? progressBarBlinkAnimation;

    public required ProvinceCurrencyIcon currencyIcon { get; init; }
    public required SceneObject progressView { get; init; }
    public required SpriteRenderer progressBar { get; init; }
    public required SpriteRenderer progressLine { get; init; }
    public Sprite? accumulationProgressSprite { get; init; }
    public Sprite? limitProgressSprite { get; init; }
    public required BoxArea touchArea { get; init; }

    /// <summary>The rays that shine behind a full badge.</summary>
    public SceneObject? rays { get; init; }

    /// <summary>
    /// Starts at 1 so that SetAmount can divide by it. A new limit is just stored, and the bar
    /// follows at the next SetAmount.
    /// </summary>
    public override int limit { get; set; } = 1;
    public override string currencyId
    {
        get => currencyIcon.GetShownCurrencyId();
        set => currencyIcon.ShowIconFor(value);
    }

    public override void SetAmount(int amount)
    {
        currencyAmount = amount;
        // The cast keeps the fraction: 30 of 120 gives a width of .25, where whole numbers would
        // give 0.
        progressView.transform.localScale = new(amount / (float)limit, 1, 0);
        progressView.active = progressBar.sceneObject.active = amount > 0;
        bool full = amount == limit;
        progressLine.sprite = full ? limitProgressSprite : accumulationProgressSprite;
        if (rays is not null)
            rays.active = full;
        // A badge that is already full keeps its running pulse; a second one would fight it over
        // the same alpha.
        if (full)
            progressBarBlinkAnimation ??= Pulse();
        else if (progressBarBlinkAnimation is not null)
        {
            progressBarBlinkAnimation.Kill();
            progressBarBlinkAnimation = null;
            // The pulse may have been stopped half faded, so both parts get their full colour
            // back.
            progressBar.color = progressLine.color = Vector4.One;
        }
    }

    public override void ActivateCurrencyIcon(bool activate) => currencyIcon.SetActive(activate);

    /// <summary>
    /// An empty badge takes no touches, which leaves the point to what GetPartAt tests after it.
    /// </summary>
    public override bool ContainsPoint(float x, float y) =>
        currencyAmount >= 1 && sceneObject.activeInHierarchy && touchArea.Contains(new(x, y));

    public override IResourceCollectionEffectConfig GetResourceCollectionEffectConfig() =>
        new ResourceCollectionEffectConfig(
            currencyId,
            currencyIcon.GetSpriteForAnimation(currencyId),
            OnScreen(currencyIconOrigin.position)
        );

    // Converts to the interface's world, whose units are the screen's pixels.
    private Vector3 OnScreen(Vector3 place) => new(Camera.Main(world)?.WorldToScreen(new(place.X, place.Y)) ?? default, 0);

    /// <summary>
    /// Fades from 1 to .2 and back, a second each way, without end. The bar's alpha is read but
    /// both parts are written, which keeps them in step.
    /// </summary>
    private Sequence Pulse()
    {
        Tween Fade(float to) =>
            world.tweens.To(() => progressBar.alpha, value => progressBar.alpha = progressLine.alpha = value, to, FadeSeconds);
        Sequence pulse = world.tweens.Sequence().Append(Fade(Faded)).Append(Fade(1));
        pulse.Loops(Tween.Endless).For(this);
        return pulse;
    }

    /// <summary>Describes the flight of one collected currency, which starts at its badge.</summary>
    public sealed class ResourceCollectionEffectConfig(string resourceCurrencyId, Sprite? currencySprite, Vector3 animationStartPosition)
        : ObjectUnderProfiler,
            IResourceCollectionEffectConfig
    {
        /// <summary>
        /// The other methods go through this test: a different currency gets no sprite and the
        /// default position.
        /// </summary>
        public bool ShowEffectFor(string currencyId) => currencyId == resourceCurrencyId;

        public Sprite? GetResourceSprite(string currencyId) => ShowEffectFor(currencyId) ? currencySprite : null;

        public Vector3 GetResourceWorldPosition(string currencyId) => ShowEffectFor(currencyId) ? animationStartPosition : default;

        public float GetCurrencyParticlesScale(string currencyId) => 1;
    }
}
