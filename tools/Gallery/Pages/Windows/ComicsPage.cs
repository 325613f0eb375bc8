/*
 * Shows the choice of comics with the first stories of the config, four at most, and two locked
 * places after them. A story's picture is its first page, so it needs at least one; its callback
 * does nothing here.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.PlayerView.Messages.Comics;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class ComicsPage : WindowPage
{
    public override string name => "comics";

    protected override void Open(Stage stage, Transform canvas)
    {
        SelectComicsView view = Make<SelectComicsView>(stage, "Metagame/UI/Widgets/SelectComicsWidget", canvas);
        foreach (
            ComicsStoryParameters story in stage.world.resources.Load<ComicsParametersConfig>("Metagame/Comics/Config")!.stories.Take(4)
        )
            view.AddStory(story.nameId, "Metagame/Comics/Sprites/" + story.pages[0].spritePath, () => { });
        for (int i = 0; i < 2; i++)
            view.AddLocked();
        view.Open();
    }
}
