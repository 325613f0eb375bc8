using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

/// <summary>The battlefield with its fighters.</summary>
public sealed class BattlePage : GalleryPage
{
    public override string name => "battle";
    public override float seconds => 1.5f;

    public override void Build(Stage stage) => new SampleBattle(stage, "meadow_ford").camera.zoomValue = 10;
}
