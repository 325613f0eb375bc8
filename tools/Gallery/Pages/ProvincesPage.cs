/*
 * Starts the campaign's regime and runs the stage until the game is in it and has finished
 * loading. The world is marked as watched beforehand, so that the regime starts with that flag
 * set.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Gallery.Pages;

/// <summary>The provinces that a new player can attack.</summary>
public sealed class ProvincesPage : GamePage
{
    public override string name => "provinces";

    protected override void Play(Stage stage)
    {
        services.Require<IWarmodeStorage>().warmodeWorldWatched = true;
        services.Require<IWarmodeRegimeStarter>().StartWarmodeRegime();
        RunUntil(stage, () => stage.world.scenes.Find<GameRunner>() is { currentRegime: GameRegime.Warmode, isLoading: false });
    }
}
