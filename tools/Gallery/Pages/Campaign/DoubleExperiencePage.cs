using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Windows;
using Viruzurive.Metagame.Warmode.DoubleExperience;

namespace Viruzurive.Gallery.Pages.Campaign;

/// <summary>The map's button in both its states.</summary>
public sealed class DoubleExperiencePage : WindowPage
{
    public override string name => "double-experience";

    protected override void Open(Stage stage, Transform canvas)
    {
        canvas.AddAnnouncements(static () => { }).X2ExpChanged(unlocked: true, available: false, timeLeft: 79_199);
        WarmodeAnnouncementsView on = canvas.AddAnnouncements(static () => { });
        on.sceneObject.rectangle.anchoredPosition += new Vector2(0, 130);
        on.X2ExpChanged(unlocked: true, available: true, timeLeft: 4_215);
    }
}
