/*
 * Puts two announcement views into one column in the middle of the canvas and hands each its state
 * directly. Both are unlocked, but only the first is available, so the two looks of the button can
 * be compared side by side.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Windows;
using Viruzurive.Metagame.Warmode.DoubleExperience;

namespace Viruzurive.Gallery.Pages.Campaign;

/// <summary>The map's button for double experience, in both its states.</summary>
public sealed class DoubleExperiencePage : WindowPage
{
    public override string name => "double-experience";

    protected override void Open(Stage stage, Transform canvas)
    {
        Column buttons = canvas.AddColumn(gap: 40);
        buttons.rectangle.Pin(new(.5f), Vector2.Zero, new(64, 208));
        buttons.transform.AddAnnouncements(static () => { }).X2ExpChanged(unlocked: true, available: true, timeLeft: 4_215);
        buttons.transform.AddAnnouncements(static () => { }).X2ExpChanged(unlocked: true, available: false, timeLeft: 79_199);
    }
}
