using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start;

namespace Viruzurive.Gallery.Pages.Campaign;

/// <summary>The campaign's map as a new player opens it.</summary>
public sealed class WarmodePage : GamePage
{
    public override string name => "warmode";

    /// <summary>From one main screen to the other.</summary>
    public static void Enter(Stage stage, GameRegime regime)
    {
        GameRunner runner = stage.world.scenes.Find<GameRunner>()!;
        if (regime == GameRegime.Warmode) runner.StartWarmodeRegime();
        else runner.StartCityBuilderRegime();
        RunUntil(stage, () => !runner.isLoading && runner.currentRegime == regime);
    }

    protected override void Play(Stage stage) => Enter(stage, GameRegime.Warmode);
}
