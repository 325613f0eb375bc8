/*
 * Runs the chest face of one reward slot. Show sets the slot up for a chest or for another reward,
 * and a chest then hops in an endless loop. Click takes one chest off the count and asks the
 * battle's injection to open it; the callback then updates the number and, after the last chest,
 * the look.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene.Hud.Results;

/// <summary>A chest among the spoils. It can hardly wait to be opened, and a click does it.</summary>
public sealed class WonChest : ComponentUnderProfiler
{
    private const float HopSeconds = .16f,
        HopHeight = 11,
        RestSeconds = 1.3f;
    private const float Opened = .45f;

    private static readonly Vector2 usual = new(92, 58),
        large = new(112, 58);

    private string id = "";
    private int left;

    /// <summary>How the thing is shown if it is no chest that can be opened here.</summary>
    public required SceneObject plain { get; init; }

    /// <summary>The chest with all that belongs to it.</summary>
    public required CanvasGroup chest { get; init; }
    public required Image picture { get; init; }
    public required Image glow { get; init; }
    public required Label amount { get; init; }
    public required SceneObject hint { get; init; }

    /// <param name="id">The chest's id; none for other things.</param>
    public void Show(string? id, Sprite? sprite, int howMany)
    {
        bool isChest = id is not null;
        (this.id, left, picture.sprite) = (id ?? "", howMany, sprite);
        (plain.active, chest.sceneObject.active) = (!isChest, isChest);
        sceneObject.rectangle.sizeDelta = isChest ? large : usual;
        // The hop of an earlier call must end before the scale is reset, or it would write its own
        // scale again.
        world.tweens.Kill(this);
        picture.transform.localScale = Vector3.One;
        (chest.alpha, glow.alpha, hint.active) = (1, 1, true);
        CountLeft();
        if (isChest)
            Hop();
    }

    public void Click()
    {
        if (left == 0 || BattleInjection.current is not { } injection)
            return;
        // The count falls before the chest is open, so quick clicks can't open more than there
        // are: with 2 left, a third click does nothing.
        left--;
        injection.OpenChest(id, () =>
        {
            if (left == 0)
                Rest();
            CountLeft();
        });
    }

    private void CountLeft()
    {
        amount.text = left.ToString(CultureInfo.InvariantCulture);
        // The badge around the number is hidden for a single chest.
        amount.transform.parent!.sceneObject.active = left > 1;
    }

    private void Hop()
    {
        Transform leaping = picture.transform;
        float home = leaping.localPosition.Y,
            share = 0;
        Tween leap = world.tweens.To(() => share, Leap, 1, HopSeconds * 2).Ease(Easing.Linear);
        // For ties the loop to this component, which is how Kill finds it.
        world.tweens.Sequence().AppendDelay(RestSeconds).Append(leap).Loops(Tween.Endless).For(this);

        void Leap(float value)
        {
            share = value;
            // A parabola: 0 at the start, 1 at half time and 0 at the end. At the top the picture
            // is 11 higher, .94 as wide and 1.08 as high.
            float height = 4 * value * (1 - value);
            leaping.localPosition = leaping.localPosition with { Y = home + HopHeight * height };
            leaping.localScale = new(1 - .06f * height, 1 + .08f * height, 1);
        }
    }

    private void Rest()
    {
        world.tweens.Kill(this, complete: true);
        (chest.alpha, glow.alpha, hint.active) = (Opened, 0, false);
    }
}
