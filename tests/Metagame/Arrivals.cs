using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame;

/// <summary>Lets a player come back to his town, for tests of what awaits him there.</summary>
internal static class Arrivals
{
    /// <summary>Reads and closes all windows that open by themselves.</summary>
    /// <returns>Each window with the gold that it brought.</returns>
    public static List<string> Arrive(this GameStage game)
    {
        List<string> seen = [];
        while (game.Services.Get<ICityBuilderStatusProvider>() is not { activated: true })
        {
            Widget top = game.Top(1);
            if (top is CityBuilderView or WaitDialog)
                continue;
            int gold = game.Gold();
            if (game.Stage.FindButtons("ui/ID_TAKE").Any())
                game.Stage.Click("ui/ID_TAKE");
            else
                top.Close();
            game.Run(2);
            seen.Add($"{top.GetType().Name} {game.Gold() - gold}");
        }
        return seen;
    }

    /// <param name="seconds">How long to wait for windows that are still opening.</param>
    public static Widget Top(this GameStage game, float seconds)
    {
        game.Run(seconds);
        return (Widget)game.Services.Require<IWidgetsStatusProvider>().topWidget!;
    }

    public static int Gold(this GameStage game) => game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res2");
}
