/*
 * Builds the hint bubble's objects once and hands them to a HintBubble, whose fill callback
 * rewrites title, text and width for each hint.
 */
namespace Viruzurive.Core.Windows.Kit;

public static class KitHints
{
    private const float Width = 264,
        Sides = 16;

    /// <summary>The bubble that says why a control is off, or what a sign means.</summary>
    public static HintBubble AddHintBubble(this Transform canvas)
    {
        SceneObject made = canvas.AddPicture("window/tooltip", Width, 60, "Hint").sceneObject;
        made.Add(new CanvasLayer { kind = CanvasLayerKind.Indicators });
        made.Add(
            new Column
            {
                margins = new(Sides, 12),
                gap = 2,
                growsHigh = true,
            }
        );
        Label title = made.transform.AddText(TextStyles.TooltipTitle, wraps: true),
            text = made.transform.AddText(TextStyles.TooltipText, wraps: true);
        // Free takes both pointers out of the column, which would otherwise stack them below the
        // texts.
        Image up = made.transform.AddPicture("window/tooltip/point up", name: "PointUp").Free(),
            down = made.transform.AddPicture("window/tooltip/point down", name: "PointDown").Free();
        up.rectangle.Pin(new(0, 1), Vector2.Zero, up.rectangle.sizeDelta);
        (down.rectangle.anchorMin, down.rectangle.anchorMax, down.rectangle.pivot) = (Vector2.Zero, Vector2.Zero, new(0, 1));
        // Centres X alone, so that a pointer's horizontal position means its middle, while Y stays
        // as set above.
        up.rectangle.pivot = up.rectangle.pivot with { X = .5f };
        down.rectangle.pivot = down.rectangle.pivot with { X = .5f };
        return made.Add(
            new HintBubble
            {
                group = made.Add<CanvasGroup>(),
                pointUp = up.sceneObject,
                pointDown = down.sceneObject,
                pointLength = 11,
                fill = hint =>
                {
                    (title.text, text.text, text.sceneObject.active) = (hint.Title, hint.Text, hint.Text.Length > 0);
                    // Comes after the title is written, since wishedWidth is measured from it. A
                    // lone title of 100 gives 100 + 32 + 1 = 133; from 231 on the width stays 264,
                    // as it does with a text.
                    made.rectangle.sizeDelta = new(hint.Text.Length > 0 ? Width : MathF.Min(Width, title.wishedWidth + 2 * Sides + 1), 60);
                },
            }
        );
    }
}
