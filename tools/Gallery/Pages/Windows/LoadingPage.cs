/*
 * Shows the loading screen stopped at 62 percent. The view takes its picture, name and hint from a
 * small sample object, and nothing here moves the progress on.
 */
using Viruzurive.Core.LoadingScreen;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class LoadingPage : WindowPage
{
    public override string name => "loading";

    protected override void Open(Stage stage, Transform canvas)
    {
        ProgressView view = Make<ProgressView>(stage, "Metagame/UI/Widgets/ProgressWidget", canvas);
        view.FillWith(new Sample(new(stage.world.resources.Load<Sprite>("Metagame/Loading/wren/plain/scene"))));
        view.progress = .62f;
        view.Open();
    }

    /// <summary>
    /// Stands in for a hero's loading information: fixed text ids, and the picture handed to the
    /// constructor.
    /// </summary>
    private sealed class Sample(SpriteLoadingHeroResource picture) : ILoadingHeroInfo
    {
        public string nameId => "hero/ID_WREN_NAME";
        public string descriptionId => "hints/ID_HINT_4";
        public ILoadingHeroResource renderResource => picture;
    }
}
