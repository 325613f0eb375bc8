using Viruzurive.Engine.Input;
using Viruzurive.Metagame.City;
using Viruzurive.Metagame.City.HeroHouses;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.City;

public sealed class NewHeroTests : IDisposable
{
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// The game may end before the player has seen the new hero, who is then shown at the next start. Whoever has moved in meanwhile waits
    /// in his house.
    /// </summary>
    [Fact]
    public void Whoever_moves_in_first_is_met_once_and_leads_into_his_house()
    {
        string first;
        using (GameStage game = Open())
        {
            ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
            string house = houses.FindBuildingsForAction(CityBuilderAction.Heroes).First().name;
            string[] brought =
            [
                .. game
                    .Services.Require<IPostBuildActionsRepository>()
                    .GetActions<UnlockHeroPostBuildAction>()
                    .Select(static action => action.unlockHeroId),
            ];
            IHeroesRepository heroes = game.Services.Require<IHeroesRepository>();
            List<string> come = [];
            for (int grade = 0; grade < 5; grade++)
            {
                string[] missing = [.. brought.Where(id => heroes.GetHeroBy(id)!.currentLevel == 0)];
                houses.UpgradeBuildingLevel(house);
                houses.InterruptBuildingUpgrade(house);
                come.AddRange(missing.Where(id => heroes.GetHeroBy(id)!.currentLevel > 0));
            }
            Assert.InRange(come.Count, 2, 5);
            first = heroes.GetHeroBy(come[0])!.nameId;
        }
        using (GameStage game = Open())
        {
            game.RunUntil(() => Top() is NewHeroView { state: State.Opened });
            Assert.Equal(first, ((NewHeroView)Top()!).heroName.key);
            Assert.NotEmpty(((NewHeroView)Top()!).slogan.key!);
            game.Stage.Press(Key.Escape); // it was meant for something else: nobody has seen him yet
            game.Run(1.2f);
            game.Stage.Press(Key.Escape); // he is still on his way, and is there at once
            game.Run(.1f);
            game.Click("default/ID_SAY_HELLO");
            game.RunUntil(() => Top() is HeroesActionView { state: State.Opened });
            ((Widget)Top()!).Close();
            game.Run(3);
            Assert.IsType<CityBuilderView>(Top());
        }
        using (GameStage game = Open())
        {
            game.Run(3);
            Assert.IsType<CityBuilderView>(Top());
        }
    }

    private static IWidget? Top() => ((IWidgetsStatusProvider)UIManager.main).topWidget;

    private GameStage Open()
    {
        GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        return game;
    }
}
