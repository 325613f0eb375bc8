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

    /// <summary>The game may end before the player has seen the new hero, who is then shown at the next start.</summary>
    [Fact]
    public void Whoever_moves_in_is_met_once_and_leads_into_his_house()
    {
        string? met;
        using (GameStage game = Open())
        {
            ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
            string house = houses.FindBuildingsForAction(CityBuilderAction.Heroes).First().name;
            IPostBuildActionsRepository builds = game.Services.Require<IPostBuildActionsRepository>();
            ICityBuildingsStateStorage storage = game.Services.Require<ICityBuildingsStateStorage>();
            while (
                builds.GetActions<UnlockHeroPostBuildAction>().Count(action => storage.GetHouseOfNewHero(action.unlockHeroId).Length > 0)
                < 2
            )
            {
                houses.UpgradeBuildingLevel(house);
                houses.InterruptBuildingUpgrade(house);
            }
        }
        using (GameStage game = Open())
        {
            game.RunUntil(() => Top() is NewHeroView { state: State.Opened });
            met = ((NewHeroView)Top()!).heroName.key;
            Assert.NotEmpty(((NewHeroView)Top()!).slogan.key!);
            game.Stage.Press(Key.Escape); // it was meant for something else: nobody has seen him yet
            game.Run(1.2f);
            game.Stage.Press(Key.Escape); // he is still on his way, and is there at once
            game.Run(.1f);
            game.Click("default/ID_SAY_HELLO");
            game.RunUntil(() => Top() is HeroesActionView { state: State.Opened });
            game.Run(3);
            Assert.Equal(State.Closed, game.Stage.world.scenes.Find<NewHeroView>()!.state); // the next one waits until the visit is over
            ((Widget)Top()!).Close();
            game.RunUntil(() => Top() is NewHeroView next && next.heroName.key != met);
        }
        using (GameStage game = Open())
        {
            game.Run(3);
            Assert.NotEqual(met, (Top() as NewHeroView)?.heroName.key);
        }
    }

    [Fact]
    public void However_many_have_come_meanwhile_each_is_met_and_leads_home()
    {
        string[] heroes;
        using (GameStage game = Open())
        {
            heroes =
            [
                .. game
                    .Services.Require<IPostBuildActionsRepository>()
                    .GetActions<UnlockHeroPostBuildAction>()
                    .Select(static action => action.unlockHeroId)
                    .Take(5),
            ];
            foreach (string hero in heroes)
            {
                game.Services.Require<IHeroesUnlocker>().Unlock(hero, 1);
                game.Services.Require<ICityBuildingsStateStorage>().SetHouseOfNewHero(hero, "Barrack");
            }
            game.Run(.1f);
        }
        using GameStage later = Open();
        foreach (string _ in heroes)
        {
            later.RunUntil(() => Top() is NewHeroView { state: State.Opened });
            ((Widget)Top()!).Close();
            later.RunUntil(() => Top() is HeroesActionView { state: State.Opened });
            ((Widget)Top()!).Close();
        }
        later.Run(4);
        Assert.IsType<CityBuilderView>(Top());
    }

    private static IWidget? Top() => ((IWidgetsStatusProvider)UIManager.main).topWidget;

    private GameStage Open()
    {
        GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        return game;
    }
}
