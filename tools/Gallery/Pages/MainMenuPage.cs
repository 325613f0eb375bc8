using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages;

public sealed class MainMenuPage : GamePage
{
    public override string name => "main-menu";

    protected override void Play(Stage stage) { }
}
