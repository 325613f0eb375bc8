/*
 * Goes through the houses of the town: their windows and signs, the news and deeds of the obelisk,
 * and the healer's list. Tests with a screen start from Open, which writes a town with all its
 * houses into the preferences before the game loads them; other test classes use it too. They
 * reach a window through the action activator, run the game for a second and then look at the top
 * widget. The two tests that count deeds need no windows, so they use a WindowlessGame and build
 * the obelisk themselves.
 */
using Viruzurive.Art.City;
using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Metagame.City.Healing;
using Viruzurive.Metagame.City.HeroHouses;
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Metagame.City.Market;
using Viruzurive.Metagame.City.Obelisk;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Quests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Messages.News;
using Viruzurive.PlayerView.SpellBook;
using Viruzurive.PlayerView.Storehouse;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.City;

public sealed class HousesTests : IDisposable
{
    /// <summary>
    /// The saved levels of the houses, each under the name of the house with its ending and written
    /// as text. The barracks stand at level 3 and the others at 1.
    /// </summary>
    internal const string AllBuilt =
        """{"Barrack_GL":"3","Heal_GL":"1","Store_GL":"1","Fire_GL":"1","Water_GL":"1","Earth_GL":"1","Air_GL":"1","Tavern_GL":"1","Market_GL":"1","Obelisk_GL":"1","Telescope_GL":"1","StatueChampions_GL":"1"}""";

    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Every_house_opens_its_own_window()
    {
        using GameStage game = Open();
        ICityBuilderActionActivator city = game.Services.Require<ICityBuilderActionActivator>();
        IWidgetsStatusProvider widgets = game.Services.Require<IWidgetsStatusProvider>();
        (string House, CityBuilderAction Action, Type Window)[] doors =
        [
            ("Barrack", CityBuilderAction.Heroes, typeof(HeroesActionView)),
            ("Heal", CityBuilderAction.Healing, typeof(HealingActionView)),
            ("Store", CityBuilderAction.Store, typeof(ResourcesView)),
            ("Water", CityBuilderAction.Totem, typeof(SpellBookView)),
            ("StatueChampions", CityBuilderAction.HeroesLevels, typeof(MessageDialog)),
            ("Tavern", CityBuilderAction.Quest, typeof(QuestsDialog)),
            ("Market", CityBuilderAction.Shop, typeof(ShopView)),
            ("Obelisk", CityBuilderAction.Obelisk, typeof(ObeliskView)),
        ];
        // Each window is closed and given a second to go, or it would still be on top when the
        // next house is tried.
        foreach ((string house, CityBuilderAction action, Type window) in doors)
        {
            city.ActivateAction(action, house);
            game.Run(1);
            // The name of the house stands on both sides only so that a failure tells which door
            // was wrong. No window at all gives a null type and fails as well.
            Assert.Equal((house, window), (house, widgets.topWidget?.GetType()));
            ((Widget)widgets.topWidget!).Close();
            game.Run(1);
        }
    }

    [Fact]
    public void A_sign_hangs_close_over_the_roof_that_a_house_has_now()
    {
        using GameStage game = Open();
        // The service is found by the name of the house. The cast gives access to the transform
        // and lets the test add a component.
        CityBuildingView boots = (CityBuildingView)game.Services.Require<ICityBuildingView>("StatueChampions");
        SceneObject sign = game.Services.AddSignToHouse(CityBuilderAction.HeroesLevels, "News")!;
        Assert.InRange(GapOver("StatueChampions_1"), 0, 1);

        // Puts the picture of a higher level on the house. No time is run before the next assert,
        // so the sign has to follow at once.
        boots.AddComponent<HousePicture>().Show("StatueChampions_5");
        Assert.InRange(GapOver("StatueChampions_5"), 0, 1);

        // The room between the top of the picture and the sign. With the sign at 7.5, the house at
        // 3 and a picture reaching up 4, it is 0.5; below zero the sign would hang in the roof.
        float GapOver(string picture) => sign.transform.position.Y - boots.transform.position.Y - TownPictures.MeasureCover(picture).Top;
    }

    [Fact]
    public void Each_piece_of_news_has_a_picture_of_its_own()
    {
        using GameStage game = Open();
        INewsRepository news = game.Services.Require<INewsRepository>();
        // A piece of news without an icon gives null, which would show in the comparison as a gap.
        string?[] pictures = [.. Enumerable.Range(0, news.newsTotal).Select(i => news.GetNewInfo(i).icon?.name)];
        Assert.Equal(["table", "post", "socks"], pictures);
    }

    [Fact]
    public void A_piece_of_news_is_read_once_it_has_been_opened()
    {
        using GameStage game = Open();
        INewsRepository news = game.Services.Require<INewsRepository>();
        game.Services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Obelisk, "Obelisk");
        game.Run(1);
        ObeliskView obelisk = (ObeliskView)game.Services.Require<IWidgetsStatusProvider>().topWidget!;
        // Neither opening the obelisk nor showing the list below reads anything; only opening a
        // piece does, and then just that one.
        Assert.Equal(news.newsTotal, news.unreadNewsTotal);
        obelisk.OnNewsButtonClicked();
        NewItem first = obelisk.newsContainer.sceneObject.FindAll<NewItem>().First();
        Assert.Equal((news.newsTotal, true), (news.unreadNewsTotal, first.unreadMarker.active));
        first.OnOpenButtonClicked();
        Assert.Equal((news.newsTotal - 1, false), (news.unreadNewsTotal, first.unreadMarker.active));
    }

    [Fact]
    public void What_a_deed_pays_flies_from_its_sign()
    {
        using GameStage game = Open();
        game.Services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Obelisk, "Obelisk");
        game.Run(1);
        AchievementItem deed = game.Stage.world.scenes.Find<AchievementItem>()!;
        Label reward = deed.rewardLabel;
        // The first letter that carries a picture is the currency's sign within the text of the
        // reward.
        Letter sign = reward.block.letters.ToArray().First(static letter => letter.Picture is not null);
        Vector3 start = deed.GetItemApplyEffectConfig("")!.animationOrigin;
        // The flight starts at a point of the world. It is brought into the label's own space and
        // then measured from the lower corner of its rectangle, as the places of the letters are.
        Vector2 inText = reward.rectangle.ToLocal(new(start.X, start.Y)) - reward.rectangle.rect.Lower;
        Assert.True(sign.Place.Contains(inText), $"{inText} isn't at {sign.Place}");
    }

    [Fact]
    public void A_wounded_hero_is_bought_well_and_leaves_the_healers_list()
    {
        using GameStage game = Open();
        game.Services.Require<IHeroesUnlocker>().Unlock("ALDOUS", 1);
        // The wound comes before the healing resumes and the window opens, so both find a hero to
        // care for.
        game.Services.Require<IWarmodeStorage>().SetHeroHealth("ALDOUS", 1);
        game.Services.Require<IHealingProcessor>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER).Resume();
        game.Services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Healing, "Heal");
        game.Run(1);
        HealingActionView view = (HealingActionView)game.Services.Require<IHealingActionView>();
        // Closed and opened again without a Run between, so the window is asked for while it is
        // still on its way out. The asserts below go on with the same view.
        view.Close();
        game.Services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Healing, "Heal"); // while it still closes
        game.Run(1);
        Assert.False(view.noDamagedHeroesLabel.sceneObject.active);

        // Panels that aren't in use stay in the list as inactive children and have to be skipped.
        view.avatarsList.content.children.First(static panel => panel.sceneObject.active).sceneObject.Get<DamagedHeroPanel>().Click();
        // Single also demands that the healing is paid in one currency, the one whose icon the
        // button has to show.
        string paidIn = game
            .Services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER)
            .GetHeroHealPrice("ALDOUS")!
            .bill!.currenciesNames.Single();
        Assert.Same(
            game.Services.Require<ICurrencyRepository>().GetCurrencySprite(paidIn, IconPurpose.SpeedUpIcon),
            view.speedUpButton.currencyIcon.sprite
        );
        // The button only asks; the hero is healed after the click on Buy in the window that
        // follows.
        view.speedUpButton.OnClick();
        game.Run(1);
        game.Stage.Click(game.Stage.world.scenes.FindObject("Buy")!.rectangle.worldMiddle);
        game.Run(.2f);
        Assert.True(view.noDamagedHeroesLabel.sceneObject.active);
        Assert.Matches(@"\d", view.restoreAmount.Get<Label>().text); // how much she heals is told also then
        Assert.True(view.restoreAmount.isActive);
    }

    [Fact]
    public void When_a_wounded_hero_recovers_no_price_stays_below_another()
    {
        using GameStage game = Open();
        foreach (string hero in (string[])["ALDOUS", "WREN"])
        {
            game.Services.Require<IHeroesUnlocker>().Unlock(hero, 1);
            game.Services.Require<IWarmodeStorage>().SetHeroHealth(hero, 1);
        }
        game.Services.Require<IHealingProcessor>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER).Resume();
        game.Services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Healing, "Heal");
        game.Run(1);
        HealingActionView view = (HealingActionView)game.Services.Require<IHealingActionView>();
        // The name of a panel's scene object is the id of its hero, which is used below to let one
        // of them recover.
        DamagedHeroPanel[] wounded = [.. view.avatarsList.content.sceneObject.FindAll<DamagedHeroPanel>()];
        // The second hero is chosen, but the first one recovers. The button has to go all the
        // same, or its price would stay on the screen with nobody chosen.
        wounded[1].Click();
        Assert.True(view.speedUpButton.isShown);
        view.SetHeroHealthRestoreTime(wounded[0].sceneObject.name, 0);
        Assert.False(view.speedUpButton.isShown);
    }

    [Fact]
    public void A_deed_counts_from_the_obelisk_on_and_each_stage_pays_once()
    {
        using WindowlessGame game = new(folder.path, gameTime: 1_700_000_000);
        IAchievementsController deeds = game.Get<IAchievementComponentsRepository>().achievementsController;
        // Stages are finished by index and not by id, so the place in the list has to be found
        // first.
        int index = Enumerable.Range(0, deeds.availableAchievementsTotal).First(i => deeds.GetAchievementAt(i).id == "CORKSCREW");
        IAchievement chests = deeds.GetAchievementAt(index);
        IUserStatistics statistics = game.Get<IUserStatistics>();
        // These five are opened before the obelisk stands and must not count later.
        statistics.chestsOpened = 5;
        Assert.False(chests.started);
        game.Get<ICityBuildingStructure>().UpgradeBuildingLevel("Obelisk");
        game.Get<ICityBuildingStructure>().InterruptBuildingUpgrade("Obelisk");
        statistics.chestsOpened += 7;
        // The statistics stand at 12, but only the 7 since the obelisk count, one short of the
        // stage. The next chest completes it.
        Assert.Equal((7, false), (chests.progress.achievedValue, chests.stageCompleted));

        statistics.chestsOpened++;
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        int silver = purse.GetCurrencyAmount(purse.GetCurrencyId("silver"));
        deeds.FinishAchievementStage(index, null);
        // The first call has moved on to stage 2 with nothing achieved, so this one finds no
        // finished stage. Silver grows by 200, not by 400.
        deeds.FinishAchievementStage(index, null);
        Assert.Equal(
            (silver + 200, 2, 0),
            (purse.GetCurrencyAmount(purse.GetCurrencyId("silver")), chests.stage, chests.progress.achievedValue)
        );
    }

    [Fact]
    public void A_thing_counts_once_for_each_stage_of_a_collection()
    {
        using WindowlessGame game = new(folder.path, gameTime: 1_700_000_000);
        game.Get<ICityBuildingStructure>().UpgradeBuildingLevel("Obelisk");
        game.Get<ICityBuildingStructure>().InterruptBuildingUpgrade("Obelisk");
        IAchievementsController deeds = game.Get<IAchievementComponentsRepository>().achievementsController;
        int index = Enumerable.Range(0, deeds.availableAchievementsTotal).First(i => deeds.GetAchievementAt(i).id == "FULL_HOOKS");
        IAchievement collection = deeds.GetAchievementAt(index);
        IInventoryRepository things = game.Get<IInventoryRepository>();
        string[] found = [.. things.availableInventories.Take(4)];

        // Five gains of four things: the first one comes twice and counts once, so the stage is
        // full at 4.
        foreach (string thing in (string[])[found[0], .. found])
            things.IncreaseInventoryQuantity(thing, 1);
        Assert.Equal((4, true), (collection.progress.achievedValue, collection.stageCompleted));
        deeds.FinishAchievementStage(index, null);
        Assert.Equal((2, 0), (collection.stage, collection.progress.achievedValue));
        // The new stage has forgotten which things it has seen, so one that counted before counts
        // again.
        things.IncreaseInventoryQuantity(found[0], 1);
        Assert.Equal(1, collection.progress.achievedValue);
    }

    private GameStage Open() => Open(folder.path);

    /// <summary>A town in which every house stands.</summary>
    internal static GameStage Open(string folder, Action<IPreferences>? before = null)
    {
        // The preferences have to be filled before the game starts, because the town is built from
        // them as it loads.
        GameStage game = new(folder, toCity: true, before: preferences =>
        {
            // The caller goes first, so the houses and seen offers written below win over the same
            // keys of his.
            before?.Invoke(preferences);
            // Written at every opening, also when a test opens the same folder again. Of the saved
            // progress it replaces only the houses.
            preferences.SetText("collection_buildings", AllBuilt);
            // The offers for these packs count as seen, or they would open at the start.
            foreach (string seen in (string[])["STARTER", "WATER", "EARTH"])
                preferences.SetInMap("collection_" + ShopStorage.STORAGE_ID, $"PPW_ID_{seen}_PACK", "1");
        });
        // The same wait as in the build menu's tests: the town has to be loaded and its builder
        // active before anybody acts in it.
        game.RunUntil(() =>
            game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false }
            && game.Services.Get<ICityBuilderStatusProvider>() is { activated: true }
        );
        game.Run(.2f);
        return game;
    }
}
