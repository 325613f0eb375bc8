using Viruzurive.Core.Windows.Touch;

namespace Viruzurive.Core.Windows.Templates;

internal sealed class TooltipTemplate : ViewTemplate<TooltipWidget>
{
    private const float Widest = 320;

    public override string path => "Metagame/UI/Tooltip";

    protected override SceneObject Build(Transform? parent)
    {
        // The tooltip lets the pointer through, because it lies beside a finger that is still down.
        SceneObject top = new("Tooltip", parent, rectangle: true);
        CanvasGroup group = top.Add<CanvasGroup>().Free(); // for a moment it hangs on what it explains, which may be a row
        top.Add(
            new Column
            {
                growsWide = true,
                growsHigh = true,
                margins = new(16, 12),
                mostSize = new(Widest, 600),
            }
        );
        Image surface = top.transform.AddPicture("window/tooltip", 100, 100).Free();
        surface.rectangle.Stretch();
        Label text = top.transform.AddText(TextStyles.TooltipText with { Size = 16 }, wraps: true);
        top.Add(
            new TooltipWidget
            {
                bornVisible = false,
                isRemark = true,
                animatedPart = group,
                tooltip = text,
            }
        );
        return top;
    }
}
