using Viruzurive.Core.Device;
using Viruzurive.Core.Dialogs;
using Viruzurive.Core.Regimes;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.BattleSetup.RegimeEnd;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Tower;
using Viruzurive.Player.City;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.City;

/// <summary>Several things happen in the town while the player has a window open.</summary>
public sealed class NewsTests : IDisposable
{
    private const string ArmyMessage = "default/ID_ENEMY_ARMY_APPEARED";

    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(CityBuilderAction.HeroesLevels, "default/ID_HERO_STATUE_UPGRADE_FINISHED")]
    [InlineData(CityBuilderAction.Heroes, "default/ID_NEW_HERO_UNLOCKED")]
    public void Whatever_happened_behind_a_window_is_told_when_it_has_closed(CityBuilderAction action, string news)
    {
        LetArmyComeSoon();
        using GameStage game = Open();
        Widget settings = OpenSettings(game);
        Finish(game, action);
        game.Run(70);
        settings.Close();
        string read = ReadAll(game);
        foreach (string id in (string[])[ArmyMessage, news])
            Assert.Contains(game.Services.Require<IInterpreter>().Translate(id).Split('{')[0], read);
    }

    [Fact]
    public void The_town_begins_again_after_a_statue_and_an_army_were_news_at_once()
    {
        LetArmyComeSoon();
        using GameStage game = Open();
        Widget settings = OpenSettings(game);
        Finish(game, CityBuilderAction.HeroesLevels);
        game.Run(70);
        settings.Close();
        ReadAll(game);
        game.Services.Require<IWarmodeRegimeStarter>().StartWarmodeRegime();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });
        Finish(game, CityBuilderAction.HeroesLevels);
        game.Services.Require<ICityBuilderRegimeStarter>().StartCityBuilderRegime();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        ReadAll(game);
        Assert.True(game.Services.Require<ICityBuilderStatusProvider>().activated);
    }

    [Fact]
    public void After_a_climb_the_free_next_one_pushes_no_other_news_aside()
    {
        using (GameStage before = Open())
        {
            ITowerStorage tower = before.Services.Require<ITowerStorage>();
            tower.firstTower = false;
            tower.isTowerFinished = tower.freeEntranceUnlocked = true;
            tower.achievedReward = "{'currency':{'silver':50}}";
            LetArmyCome(before, seconds: 0);
        }
        using GameStage game = new(folder.path, toCity: true);
        List<string> read = [];
        game.RunUntil(() => game.Services.Get<IWidgetsStatusProvider>()?.topWidget is BattleRegimeEndView);
        while (game.Top(2) is var window and not (CityBuilderView or TowerWelcomeView))
        {
            read.Add(window is MessageDialog message ? message.messageText.text : "");
            Assert.InRange(read.Count, 1, 9);
            game.Stage.Press(Key.Enter);
        }
        foreach (string id in (string[])[ArmyMessage, "default/ID_TOWER_FREE_ENTRANCE_READY"])
            Assert.Contains(game.Services.Require<IInterpreter>().Translate(id), read);
        Assert.True(game.Services.Require<ICityBuilderStatusProvider>().activated);
    }

    private GameStage Open()
    {
        GameStage game = new(folder.path, toCity: true, before: TutorialStorage.LearnAll);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Arrive();
        return game;
    }

    private void LetArmyComeSoon()
    {
        using GameStage game = Open();
        LetArmyCome(game, seconds: 60);
    }

    private static void LetArmyCome(GameStage game, int seconds)
    {
        IWarmodeStorage map = game.Services.Require<IWarmodeStorage>();
        map.SetPendingSpawnedArmy(2, "TURNIP_LEVY");
        map.SetPendingSpawnedArmyTime(game.Services.Require<IClock>().gameTime + seconds);
        game.Run(.1f);
    }

    private static Widget OpenSettings(GameStage game)
    {
        game.Services.Require<ISettingsController>().Show();
        return game.Top(1);
    }

    private static void Finish(GameStage game, CityBuilderAction action)
    {
        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        string house = houses.FindBuildingsForAction(action).First(house => house.currentGradeLevel < house.maximumGradeLevel).name;
        houses.UpgradeBuildingLevel(house);
        houses.InterruptBuildingUpgrade(house);
    }

    /// <summary>Closes whatever opens.</summary>
    /// <returns>The messages among it.</returns>
    private static string ReadAll(GameStage game)
    {
        List<string> read = [];
        while (game.Top(2) is var window and not CityBuilderView)
        {
            read.Add(window is MessageDialog message ? message.messageText.text : "");
            Assert.InRange(read.Count, 1, 9);
            window.Close();
        }
        return string.Join('\n', read);
    }
}
