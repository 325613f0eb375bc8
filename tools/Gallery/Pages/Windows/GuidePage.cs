/*
 * Shows the game's guide, filled with the sections of its help configuration, and unfolds the
 * first section that has lines.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.PlayerView.Messages.Guide;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class GuidePage : WindowPage
{
    public override string name => "guide";

    protected override void Open(Stage stage, Transform canvas)
    {
        GameGuideView view = Make<GameGuideView>(stage, "Metagame/UI/Widgets/HelpView", canvas);
        view.FillWith(stage.world.resources.Load<HelpParametersConfig>("Metagame/HelpConfig")!.sections);
        view.Open();
        // Sections are looked up only after the view is filled; First throws if none has lines.
        stage.world.scenes.FindAll<GameGuideSection>().First(section => section.lines.Count > 0).Fold(true);
    }
}
