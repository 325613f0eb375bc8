/*
 * Plays on the campaign's map with real clicks and keys, and compares the screen with the storage
 * and the purse. Own hands out provinces with income waiting, Enter changes the regime and waits
 * for it, and Touch and BadgeOf turn a place on the map into a click on the screen. The tests
 * cover what a click does on different land, leaving in a hurry, and leaving in the middle of an
 * enemy's turn.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Metagame.Economy;
using Viruzurive.Game.Metagame.Warmode;
using Viruzurive.Game.Metagame.Warmode.Attack;
using Viruzurive.Game.Metagame.Warmode.Map.Grid;
using Viruzurive.Game.Metagame.Warmode.Map.Provinces;
using Viruzurive.Game.Metagame.Warmode.ProvinceData;
using Viruzurive.Game.Metagame.Warmode.Provinces;
using Viruzurive.Game.Metagame.Warmode.Screen;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Game.Metagame.Warmode;

/// <summary>The campaign's map under the player's fingers.</summary>
public sealed class WarmodeTests : IDisposable
{
    private const string Silver = "res1";
    private const int HalfADay = 12 * 3600;

    private readonly FreshFolder folder = new();
    private readonly GameStage game;

    public WarmodeTests()
    {
        game = new(folder.path, toMenu: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        Storage.warmodeWorldWatched = true;
    }

    private IWarmodeStorage Storage => game.Services.Require<IWarmodeStorage>();
    private IProvincesProvider Provinces => game.Services.Require<IProvincesProvider>();
    private BezierProvincesGrid Grid => game.Services.Require<BezierProvincesGrid>();
    private IWidget? Top => ((IWidgetsStatusProvider)UIManager.main).topWidget;

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_click_tells_gathers_or_attacks_as_the_land_is()
    {
        // Handed out before war mode is entered, so that the map is built with these provinces as
        // the player's.
        Own(7);
        game.EnterWarmode();
        WarmodeModel model = game.Services.Require<WarmodeModel>();
        int[] foreign = [.. Provinces.availableProvincesIds.Where(id => !model.IsProvinceBelongToUser(id))];
        Expect<ProvinceDataView>(3);
        Expect<AttackView>(foreign.First(model.CanAttackProvince));
        // Land that can't be attacked yet must open nothing, so the map itself is still on top.
        Touch(foreign.Last(id => !model.CanAttackProvince(id)));   // under the fog
        Assert.IsType<WarmodeView>(Top);

        // Both amounts are read before the click, since it changes them.
        int lies = Provinces.GetProvinceBy(3)!.GetResourceIncome(Silver)!.GetCurrencyAmount(Silver), had = Purse();
        Vector2 badge = BadgeOf(3);
        game.Stage.Click(badge);
        // The second click must bring nothing: with 100 lying there and 40 in the purse, 140 is
        // right and 240 would be wrong.
        game.Stage.Click(badge);
        Assert.Equal(had + lies, Purse());
        game.Run(3);

        had = Purse();
        // The sum takes in province 3 again, with whatever it has left after the badge was
        // clicked, and counts a province without silver as 0.
        lies = Provinces.GetUserProvinces().Sum(province => province.GetResourceIncome(Silver)?.GetCurrencyAmount(Silver) ?? 0);
        Assert.InRange(model.GetTotalReadyIncomes(), 7, 100);
        game.Click("ui/ID_COLLECT_ALL");
        Assert.Equal((had + lies, 0), (Purse(), model.GetTotalReadyIncomes()));
        game.Run(3);
        Assert.DoesNotContain(game.Stage.FindButtons("ui/ID_COLLECT_ALL"), _ => true);
    }

    [Fact]
    public void Whoever_is_in_a_hurry_home_comes_there_once()
    {
        game.EnterWarmode();
        // Counting starts once war mode is reached, so the way into it isn't in the number.
        int loaded = 0;
        game.Services.Require<IGameStarter>().OnRegimeExited += _ => loaded++;
        // The keys come one after the other with no waiting between them. However many ask for the
        // way home, the regime may be left once.
        for (int i = 0; i < 4; i++) game.Stage.Press(Viruzurive.Engine.Input.Key.Escape);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Run(1);
        Assert.Equal((GameRegime.CityBuilder, 1), (game.Runner.currentRegime, loaded));
    }

    /// <summary>The enemy's turn is left at any moment, again and again. In the end all of it has happened, once.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whoever_leaves_during_an_enemys_turn_neither_saves_his_land_nor_loses_more(int seed)
    {
        // The seed fixes the victim, the kind of attack and the moment of leaving, so a failure
        // can be played again.
        Random chance = new(seed);
        // All entries share one game, so that something left over from one turn would disturb the
        // next.
        for (int entry = 0; entry < 8; entry++)
        {
            Own(7);
            // Gives 1 to 6, which lies within the seven provinces 0 to 6 that Own has just handed
            // out.
            int victim = chance.Next(1, 7);
            bool marches = chance.Next(2) == 0;
            if (marches)
            {
                // The army has to stand next to its victim. The neighbour may be one of the
                // player's own, so it is taken from him, and his provinces are counted after that
                // and not before.
                int from = Enumerable.Range(1, 15).First(id => id != victim && game.Services.Require<IProvinceRelations>().AreNeighbours(id, victim));
                Storage.SetProvinceBelongToUser(from, false);
                Storage.SetActiveArmy(from, "TURNIP_LEVY");
                Storage.SetActiveArmyDestination(victim);
            }
            else
            {
                Storage.RemoveActiveArmy();
                // The other kind of turn: no army is on the march, one is about to appear in the
                // victim's own province.
                Storage.SetPendingSpawnedArmy(victim, "TURNIP_LEVY");
                Storage.SetPendingSpawnedArmyTime(1);
            }
            Storage.SetShouldMoveActiveArmy(false);
            int before = Provinces.GetUserProvinces().Count();

            Enter(GameRegime.Warmode);
            // Leaves after 0 to 199 steps of .05 seconds, which is somewhere in the first ten
            // seconds of the turn.
            for (int steps = chance.Next(200); steps > 0; steps--) Answer();
            Enter(GameRegime.CityBuilder);
            // Whoever leaves in the middle of the turn must not find the city deaf to his clicks.
            Assert.False(game.Services.Require<IInputStatusProvider>().inputBlocked);

            Enter(GameRegime.Warmode);
            // The turn counts as over after 40 quiet steps in a row, two seconds with the map on
            // top and input free. One step with a window or blocked input sets the count back to
            // 0, so a short pause between two parts of the turn doesn't end the wait. After 800
            // steps, or 40 seconds, it fails and tells what stands in the way.
            for (int quiet = 0, steps = 0; quiet < 40; quiet = Top is WarmodeView && !game.Services.Require<IInputStatusProvider>().inputBlocked ? quiet + 1 : 0, steps++)
            {
                Answer();
                Assert.True(steps < 800, $"Entry {entry}, marches {marches}, to {victim}: {Top?.GetType().Name} is open, input is blocked: {game.Services.Require<IInputStatusProvider>().inputBlocked}.");
            }
            // No province is under attack any more, and the army's destination is the victim: the
            // turn has come to its end, though it was left halfway.
            Assert.Equal((-1, victim), (Storage.GetProvinceUnderAttack(), Storage.GetActiveArmy()!.destinationProvinceId));
            Assert.False(Provinces.GetProvinceBy(victim)!.belongToUser);
            // Exactly one province is gone. None would mean that leaving had saved it, two that
            // the turn had been played twice.
            Assert.Equal(before - 1, Provinces.GetUserProvinces().Count());
            // The map has to agree with the data: a banner of the player's flies where the land is
            // his, and nowhere else.
            Assert.All(Provinces.availableProvincesIds, id => Assert.Equal(Provinces.GetProvinceBy(id)!.belongToUser, ((ProvinceView)Grid.provincesViews[id]).userBanner.active));
            Enter(GameRegime.CityBuilder);
        }
    }

    /// <summary>
    /// Gives the player the provinces 0 to count - 1 and takes none away, so calling it again
    /// brings back what an enemy has won among them. Their income starts half a day ago, so that
    /// there is something to collect at once.
    /// </summary>
    private void Own(int count)
    {
        foreach (IProvince province in Enumerable.Range(0, count).Select(id => Provinces.GetProvinceBy(id)!))
        {
            province.belongToUser = true;
            foreach (string currency in province.GetCurrenciesLimits().currenciesMix) Storage.SetIncomeAccumulationStart(province.id, currency, game.Services.Require<IClock>().gameTime - HalfADay);
        }
    }

    private void Enter(GameRegime regime)
    {
        if (regime == GameRegime.Warmode) game.Runner.StartWarmodeRegime();
        else game.Runner.StartCityBuilderRegime();
        game.RunUntil(() => game.Runner.currentRegime == regime && !game.Runner.isLoading);
    }

    /// <summary>
    /// One step of the game without drawing, after which a window with an OK button is answered. It
    /// doesn't wait for anything, so the caller decides how many steps go by.
    /// </summary>
    private void Answer()
    {
        game.Stage.machine.Step(.05f, draws: false);
        if (game.Stage.FindButtons("ui/ID_OK").Any()) game.Stage.Click("ui/ID_OK");
    }

    /// <summary>
    /// Begins and ends with the map on top: the window that the touch opens must be of type T, and
    /// Escape has to close it again.
    /// </summary>
    private void Expect<T>(int provinceId)
    {
        Touch(provinceId);
        Assert.IsType<T>(Top);
        game.Stage.Press(Viruzurive.Engine.Input.Key.Escape);
        game.Run(.6f);
        Assert.IsType<WarmodeView>(Top);
    }

    private void Touch(int provinceId)
    {
        // A province's centre needn't lie in a spot that answers for it, so the grid itself is
        // asked. The search covers 41 by 41 points, from -20 * .05 = -1 to +1 around the centre on
        // both axes, and takes the first one that hits this province; without one, First throws.
        Vector2 middle = Grid.all[provinceId].center;
        Vector2 place = (from x in Enumerable.Range(-20, 41) from y in Enumerable.Range(-20, 41) select middle + new Vector2(x, y) * .05f)
            .First(at => Grid.HandleTouchAt(at.X, at.Y) is { touchedPart: TouchedPart.Province } data && data.provinceId == provinceId);
        game.Stage.Click(OnScreen(place));
        game.Run(.6f);
    }

    private Vector2 BadgeOf(int provinceId)
    {
        Transform badges = ((ProvinceView)Grid.provincesViews[provinceId]).currenciesViewParent;
        // The badges' scene objects are named after their currencies. The province must show one
        // for silver, or First throws.
        Vector3 place = badges.children.First(badge => badge.sceneObject.name == Silver).position;
        return OnScreen(new(place.X, place.Y));
    }

    /// <summary>
    /// The map reckons in world places and the stage clicks on the screen; the main camera turns
    /// the one into the other.
    /// </summary>
    private Vector2 OnScreen(Vector2 world) => Camera.Main(game.Stage.world)!.WorldToScreen(world);
    private int Purse() => game.Services.Require<ICurrencyRepository>().GetCurrencyAmount(Silver);
}
