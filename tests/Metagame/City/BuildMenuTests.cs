/*
 * Runs a whole game in the town, on a fresh save folder for each test, and checks the build menu
 * against the houses and the purse behind it. A test first waits until the city builder is
 * activated, then acts by clicks on the stage or by calls to the services. Results are read from
 * the houses, the purse, the menu model or the views. Where a house has to stand already, its
 * upgrade is started and interrupted at once, so that nobody waits for the builders. After a click
 * or an opened window the game has to run for a while before the screen is read.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.City.Build;
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.City;

public sealed class BuildMenuTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so no case sees what another has saved. The
    /// game inside a test is disposed when the test ends, before Dispose removes its folder.
    /// </summary>
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void What_can_be_built_is_paid_once_and_what_cannot_costs_nothing()
    {
        using GameStage game = new(folder.path, toCity: true);
        // Both patterns simply fail on null, so the wait goes on while the runner or the service
        // isn't there yet. Clicks made before the town has loaded and the builder is active would
        // miss the hammer.
        game.RunUntil(() =>
            game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false }
            && game.Services.Get<ICityBuilderStatusProvider>() is { activated: true }
        );
        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        ICurrencyRepository purse = game.Services.Require<ICurrencyRepository>();
        string wood = purse.GetCurrencyId("wood");
        // Both numbers are taken before anything is clicked, because the last asserts compare the
        // purse with them.
        int before = purse.GetCurrencyAmount(wood),
            price = houses.GetBuildingBy("Heal")!.nextGradeLevelUnlockPrice.GetCurrencyAmount("wood");
        // The hammer's badge counts the houses that can grow, whatever they cost.
        ITextLabel badge = game.Services.Require<CityBuilderView>().FindMarker(CityBuilderAction.Build)!.eventsAmount;
        // Has to be above zero, or the badge couldn't fall to one less at the end.
        int possible = houses.availableUpgradesTotal;
        Assert.True(possible > 0);
        // With no wood left the badge must still show the same number. The wood then comes back,
        // since the healer's house is really paid for below.
        purse.PayBill(UniversalBill.Of("wood", before));
        Assert.Equal($"{possible}", badge.text);
        purse.AddIncome(UniversalIncome.Of("wood", before), notify: true, playSound: false);
        Click("Build");
        Click(game.Stage.world.scenes.FindAll<BuildingPanel>().ElementAt(1).sceneObject.name); // the town is too small for it
        Assert.False(houses.hasActiveUpgradeProcess);
        Assert.Equal(before, purse.GetCurrencyAmount(wood));

        // Puts away the message that the refused card has brought up. Until it is gone, a click on
        // the next card wouldn't reach the menu.
        game.Stage.Click("ui/ID_OK");
        game.Run(.6f);
        // The card is looked up once and its place is clicked twice with no Run between, as an
        // impatient player does. Only one price may leave the purse.
        Button card = Find("Heal");
        game.Stage.Click(card.rectangle.worldMiddle);
        game.Stage.Click(card.rectangle.worldMiddle);
        game.Run(1);
        Assert.True(houses.hasActiveUpgradeProcess);
        Assert.Equal(before - price, purse.GetCurrencyAmount(wood));
        Assert.Equal($"{possible - 1}", badge.text);
        // The town's own view on top shows that the menu has closed and that the second click left
        // no message behind.
        Assert.IsType<CityBuilderView>(game.Services.Require<IWidgetsStatusProvider>().topWidget); // nobody says that the builders are busy

        // Clicks the middle of the named button as a player would, then gives the game a second to
        // answer.
        void Click(string name)
        {
            game.Stage.Click(Find(name).rectangle.worldMiddle);
            game.Run(1);
        }
        // Takes the first button whose scene object has this name, and throws if there is none.
        Button Find(string name) => game.Stage.world.scenes.FindAll<Button>().First(button => button.sceneObject.name == name);
    }

    /// <summary>Also when it takes most of the purse, or the builders for long. What is missing from the purse leaves the house as it is.</summary>
    [Theory]
    [InlineData("Market", 150)]
    [InlineData("Tower", 1000)]
    [InlineData("Tower", 10)]
    public void A_card_stays_in_its_place_and_builds_at_once(string house, int silver)
    {
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        // A hero of level 60 keeps the player's level from being what stands in the way of a
        // house.
        game.Services.Require<IHeroesRepository>().unlockedUserHeroes.First().currentLevel = 60;
        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        // The tower needs the market as well. For the market itself the list names the healer's
        // house twice, which only makes it grow once more.
        foreach (string built in (string[])["Heal", "Tavern", house == "Tower" ? "Market" : "Heal"])
        {
            houses.UpgradeBuildingLevel(built);
            houses.InterruptBuildingUpgrade(built);
        }
        IBuildActionModel menu = game.Services.Require<IBuildActionModel>();
        // Kept as names in their order. The comparison below goes element by element, so a card
        // that moves when the purse changes makes the test fail.
        string[] offered = [.. menu.GetBuildings().Select(static building => building.name)];
        ICurrencyRepository purse = game.Services.Require<ICurrencyRepository>();
        // Emptied first, so that the purse holds exactly the silver of the row, whatever a new
        // game starts with.
        purse.PayBill(UniversalBill.Of("silver", purse.GetCurrencyAmount("silver")));
        purse.AddIncome(UniversalIncome.Of("silver", silver), notify: true, playSound: false);
        Assert.Equal(offered, menu.GetBuildings().Select(static building => building.name));

        ICityBuilding chosen = houses.GetBuildingBy(house)!;
        // Read before Build, while the next level is still the one about to be paid for.
        int price = chosen.nextGradeLevelUnlockPrice.GetCurrencyAmount("silver");
        menu.Build(chosen, null);
        // What is expected follows from the real price. If a house costs more than the 10 silver
        // of the last row, no building starts and the purse still holds 10.
        Assert.Equal(silver >= price, chosen.inConstruction);
        Assert.Equal(silver >= price ? silver - price : silver, purse.GetCurrencyAmount("silver"));
    }

    [Fact]
    public void The_healer_says_how_much_quicker_she_will_be()
    {
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        // The house has to stand first, because the sentence compares the level to come (6) with
        // the present one (5).
        houses.UpgradeBuildingLevel("Heal");
        houses.InterruptBuildingUpgrade("Heal");
        string told = game.Services.Require<IBuildActionModel>().GetBuildingDescriptionFor(houses.GetBuildingBy("Heal")!);
        Assert.StartsWith("At least 6 health a minute, not 5.", told);
    }

    [Fact]
    public void The_view_goes_to_where_somebody_builds()
    {
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        // The house farthest to the right is the likeliest to lie outside the view. Inactive ones
        // are searched too, since a house that isn't built may be hidden.
        CityBuildingView far = game
            .Stage.world.scenes.FindAll<CityBuildingView>(inactiveToo: true)
            .MaxBy(static house => house.transform.position.X)!;
        // Without this the last assert would prove nothing, as the house might have been in view
        // from the start.
        Assert.False(IsSeen());
        game.Services.Require<ICityBuildingStructure>().UpgradeBuildingLevel(far.name);
        game.Run(1);
        Assert.True(IsSeen());

        // Only the horizontal place counts: the house is seen when its X lies strictly between the
        // left edge and the width of the view.
        bool IsSeen() => Camera.Main(game.Stage.world)!.WorldToScreen(far.position).X is var x && x > 0 && x < game.Stage.world.view.width;
    }

    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public void A_card_says_what_has_to_come_first(string language)
    {
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        ((TextSheets)Localization.table!).language = language;
        // With the level out of the way, the missing tavern is the obstacle that the card has to
        // name.
        game.Services.Require<IHeroesRepository>().unlockedUserHeroes.First().currentLevel = 60;
        game.Services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Build, "");
        game.Run(1);
        BuildActionView menu = game.Stage.world.scenes.Find<BuildActionView>()!;
        BuildingPanel statue = menu
            .sceneObject.FindAll<BuildingPanel>()
            .Single(static panel => panel.sceneObject.name == "StatueChampions");
        // The name of the tavern is looked up by its key, so the same assert holds in both
        // languages. Only the end of the label is compared, as the words before it differ.
        Assert.EndsWith(Localization.table!.Find("city/ID_TAVERN_1")!, statue.obstacleLabel.text);
        Assert.True(statue.pricePanel.active && statue.padlock.active);
        Assert.Empty(TextFaults.In(menu.sceneObject));
        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        houses.UpgradeBuildingLevel("Tavern");
        houses.InterruptBuildingUpgrade("Tavern");
        // The menu stays open and no time is run, so the card has to drop its padlock as soon as
        // the tavern stands.
        Assert.False(
            menu.sceneObject.FindAll<BuildingPanel>().Single(static panel => panel.sceneObject.name == "StatueChampions").padlock.active
        );
    }

    [Fact]
    public void A_house_is_drawn_for_its_card_however_small_it_stands_in_the_town()
    {
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        game.Services.Require<IHeroesRepository>().unlockedUserHeroes.First().currentLevel = 60;
        game.Services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Build, "");
        game.Run(1);
        // Compares the height on the card with the height of the sprite itself. A sprite 100 high
        // has to be drawn between 90 and 102 high, so a picture scaled down as in the town would
        // fail.
        Assert.All(game.Stage.world.scenes.FindAll<BuildingPanel>(), static panel =>
            Assert.InRange(panel.buildingImage.rectangle.size.Y / panel.buildingImage.sprite!.size.Y, .9f, 1.02f)
        );
    }
}
