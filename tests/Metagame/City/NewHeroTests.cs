/*
 * Finishes two grades of a house for heroes in a running town and checks that one message appears,
 * that closing it leads to the heroes window, and that no second message follows. Both grades are
 * finished before a single frame runs, so the two arrivals compete for the screen. Top reads the
 * live UIManager.main, which is why Open first waits until the town is activated.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.City.HeroHouses;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.City;

public sealed class NewHeroTests : IDisposable
{
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Whoever_moves_in_first_is_told_of_once_and_leads_into_his_house()
    {
        using GameStage game = Open();
        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        string house = houses.FindBuildingsForAction(CityBuilderAction.Heroes).First().name;
        // Upgrading begins the work and interrupting ends it at once, so two rounds raise the same
        // house by two grades.
        for (int i = 0; i < 2; i++)
        {
            houses.UpgradeBuildingLevel(house);
            houses.InterruptBuildingUpgrade(house);
            Assert.IsType<CityBuilderView>(Top()); // the player sees the house first
        }
        game.RunUntil(() => Top() is MessageDialog { state: State.Opened });
        Assert.Equal(Localization.Loc("default/ID_NEW_HERO_UNLOCKED"), ((MessageDialog)Top()!).messageText.text);
        game.Stage.Press(Key.Escape);
        game.RunUntil(() => Top() is HeroesActionView { state: State.Opened });
        ((Widget)Top()!).Close();
        game.Run(3);
        Assert.IsNotType<MessageDialog>(Top()); // whoever came second waits in his house
    }

    private static IWidget? Top() => ((IWidgetsStatusProvider)UIManager.main).topWidget;

    private GameStage Open()
    {
        GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        return game;
    }
}
