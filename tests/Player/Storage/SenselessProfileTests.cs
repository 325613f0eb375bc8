/*
 * Fills a profile through the windowless game, replaces the whole numbers in chosen collections
 * with one nonsensical value, and then starts the full game on it. WriteProfile returns the names
 * of the collections to spoil, and the callback given to GameStage spoils them before the game
 * starts. The test then opens four windows of the town and goes on to the map. It asserts nothing
 * itself: what it demands is that each awaited state is reached.
 */
using System.Globalization;
using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Money;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Warmode;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Player.Storage;

/// <summary>Profiles with nonsensical numbers, as left by a player's text editor or a failing disk.</summary>
public sealed class SenselessProfileTests
{
    [Theory]
    [InlineData(-1)]
    [InlineData(int.MaxValue)]
    public void Whatever_the_numbers_are_the_player_comes_into_his_town_and_onto_the_map(int nonsense)
    {
        using FreshFolder folder = new();
        // WriteProfile closes its own game before it returns, so the folder is free for the stage
        // opened next.
        string[] sections = WriteProfile(folder.path);
        using GameStage game = new(folder.path, toCity: true, before: preferences =>
        {
            // The pairs are copied first because SetInMap changes the map being walked. Only text
            // that is wholly an int is replaced: "12" becomes "-1", but "5:army_a" stays, as does
            // a number too large for an int.
            foreach (string section in sections)
            foreach ((string key, string value) in preferences.GetMap(section).ToArray())
                if (int.TryParse(value, out _))
                    preferences.SetInMap(section, key, nonsense.ToString(CultureInfo.InvariantCulture));
            // Comes after the loop, so that nothing it writes is overwritten with nonsense.
            TutorialStorage.LearnAll(preferences);
        });
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Run(1);
        foreach (
            CityBuilderAction action in (CityBuilderAction[])
                [CityBuilderAction.Build, CityBuilderAction.Heroes, CityBuilderAction.Store, CityBuilderAction.Quest]
        )
        {
            // The window of the previous action must be gone first. Otherwise the wait below, for
            // any top widget but the town's view, would be satisfied at once by the old window.
            UIManager.main.CloseAllWidgets();
            game.Run(.2f);
            game.Services.Require<ICityBuilderActionActivator>().ActivateAction(action, "");
            game.RunUntil(() => game.Services.Require<IWidgetsStatusProvider>().topWidget is not CityBuilderView);
        }
        game.Services.Require<IWarmodeRegimeStarter>().StartWarmodeRegime();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });
        game.Run(1);
    }

    /// <summary>Somebody who has a little of everything.</summary>
    private static string[] WriteProfile(string folder)
    {
        using WindowlessGame game = new(folder, 1_767_290_400);
        // A probability of 1 makes the chest certain, so the profile doesn't depend on luck.
        game.Get<IRewardBuilder>()
            .BuildFrom(["{'currency':{'gold':50},'lootboxes':[{'chests':[{'id':'IRON_CHEST','probability':1}]}]}"])
            .Apply(null, ignoreLimits: true, null, null);
        ICityBuildingStructure houses = game.Get<ICityBuildingStructure>();
        foreach (string house in (string[])["Heal", "Tavern", "Tavern"])
        {
            // No game time passes in this method, so each upgrade is ended by a call and not by
            // waiting. Tavern goes through it twice.
            houses.UpgradeBuildingLevel(house);
            houses.InterruptBuildingUpgrade(house);
        }
        game.Get<IEconomicsStorage>().SetGlobalResourceLimitLevel("res4", 1);
        game.Get<IQuestsStorage>().rewardMultiplier = 2;
        game.Get<IWarmodeChaptersStorage>().currentChapter = 0;
        game.EndFrame();
        IPreferences preferences = game.Get<IPreferences>();
        // Names of collections that this profile doesn't have are dropped, so the caller asks only
        // for maps that exist.
        return
        [
            .. ((string[])["heroes", "buildings", "conquest_map", "quests", "lootboxes", "inventories", "economics", "purse"])
                .Select(static section => "collection_" + section)
                .Where(preferences.Has),
        ];
    }
}
