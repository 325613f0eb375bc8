using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start;

namespace Viruzurive.Gallery.Pages;

/// <summary>The provinces that a new player can attack.</summary>
public sealed class ProvincesPage : GamePage
{
    public override string name => "provinces";

    protected override void Play(Stage stage)
    {
        stage.Run(1);
        stage.Click("ui/main_menu_campaign");
        RunUntil(stage, () => stage.world.scenes.Find<GameRunner>() is { currentRegime: GameRegime.Warmode, isLoading: false });
    }
}
