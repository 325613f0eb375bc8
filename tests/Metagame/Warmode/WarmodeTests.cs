/*
 * Drives the campaign map by clicks, keys and mouse moves in a running game and checks which
 * window opens, what the purse holds and whom the land seems to belong to. The constructor brings
 * a fresh game to the city; a test then prepares provinces and storage, and enters the map by
 * EnterWarmode or StartWarmodeRegime. Touch and BadgeOf turn province ids into points on the
 * screen, and Top tells which widget came of a click. Several tests compare the stored owner of a
 * province with the owner that its view shows, because the view may lag behind on purpose.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Metagame.Warmode.Chapters;
using Viruzurive.Metagame.Warmode.Conquest;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Metagame.Warmode.Map.Provinces;
using Viruzurive.Metagame.Warmode.ProvinceData;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Profile.Settings;
using Viruzurive.PlayerView.Storehouse.Flight;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Warmode;

/// <summary>The campaign's map under the player's fingers.</summary>
public sealed class WarmodeTests : IDisposable
{
    /// <summary>
    /// Serves both as the currency's id in the purse and as the name of the badge object that
    /// BadgeOf looks for.
    /// </summary>
    private const string Silver = "res1";
    /// <summary>
    /// 43200, which Own takes off the game clock to date the start of an income back.
    /// </summary>
    private const int HalfADay = 12 * 3600;

    private readonly FreshFolder folder = new();
    private readonly GameStage game;

    /// <summary>
    /// xUnit makes a new instance for each test case, so each one gets its own folder and game. The
    /// world view counts as watched here, which lets the map open without it; the test about the
    /// speech takes that back.
    /// </summary>
    public WarmodeTests()
    {
        game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        Storage.warmodeWorldWatched = true;
    }

    private IWarmodeStorage Storage => game.Services.Require<IWarmodeStorage>();
    private IProvincesProvider Provinces => game.Services.Require<IProvincesProvider>();
    private BezierProvincesGrid Grid => game.Services.Require<BezierProvincesGrid>();
    /// <summary>
    /// Looked up anew at each use, so it follows windows as they open and close. It is null when no
    /// widget is open.
    /// </summary>
    private IWidget? Top => ((IWidgetsStatusProvider)UIManager.main).topWidget;

    /// <summary>
    /// The game goes first, because it works in the folder.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_click_tells_gathers_or_attacks_as_the_land_is()
    {
        Own(7);
        game.EnterWarmode();
        WarmodeModel model = game.Services.Require<WarmodeModel>();
        int[] foreign = [.. Provinces.availableProvincesIds.Where(id => !model.IsProvinceBelongToUser(id))];
        // Own land opens its data and foreign land within reach opens the attack. Land under the
        // fog opens nothing, so the map itself stays on top.
        Expect<ProvinceDataView>(3);
        Expect<AttackView>(foreign.First(model.CanAttackProvince));
        Touch(13); // under the fog
        Assert.IsType<WarmodeView>(Top);
        Vector2 place = PlaceOf(3);
        // Post only queues the input, so press, release and Escape are handled together. The
        // Escape must not close the window that the click in the same frame opens; only the next
        // Escape does.
        game.Stage.machine.input.Post(InputRecord.Press(place));
        game.Stage.machine.input.Post(InputRecord.Release(place));
        game.Stage.Press(Viruzurive.Engine.Input.Key.Escape); // all in one slow frame
        Assert.IsType<ProvinceDataView>(Top);
        game.Stage.Press(Viruzurive.Engine.Input.Key.Escape);
        game.Run(.6f);
        Assert.IsType<WarmodeView>(Top);

        // Both amounts have to be read before the clicks, since gathering empties the one and
        // fills the other.
        int lies = Provinces.GetProvinceBy(3)!.GetResourceIncome(Silver)!.GetCurrencyAmount(Silver),
            had = Purse();
        Vector2 badge = BadgeOf(3);
        game.Stage.Click(badge);
        game.Stage.Click(badge);
        // Two clicks, but the income is added once.
        Assert.Equal(had + lies, Purse());
        game.Run(3);
        Assert.IsType<WarmodeView>(Top); // the second half of a double click doesn't go to the land behind

        had = Purse();
        // A province without silver gives null here and counts as 0.
        lies = Provinces.GetUserProvinces().Sum(province => province.GetResourceIncome(Silver)?.GetCurrencyAmount(Silver) ?? 0);
        Assert.InRange(model.GetTotalReadyIncomes(), 7, 100);
        game.Click("ui/ID_COLLECT_ALL");
        Assert.Equal((had + lies, 0), (Purse(), model.GetTotalReadyIncomes()));
        game.Run(3);
        // The predicate accepts everything, so this passes only if no such button is left.
        Assert.DoesNotContain(game.Stage.FindButtons("ui/ID_COLLECT_ALL"), _ => true);
    }

    [Fact]
    public void The_map_waits_until_gathered_coins_have_landed()
    {
        Own(7);
        game.EnterWarmode();
        IInputStatusProvider input = game.Services.Require<IInputStatusProvider>();
        // Owned provinces with silver whose badge isn't covered by the interface, where a click
        // would hit the interface instead. The test needs at least two of them.
        int[] full =
        [
            .. Enumerable
                .Range(0, 7)
                .Where(id =>
                    Provinces.GetProvinceBy(id)!.GetResourceIncome(Silver) is not null
                    && !game.Stage.world.pointers.IsOverInterface(BadgeOf(id))
                ),
        ];
        game.Stage.Click(BadgeOf(full[0]));
        // Read after the first click, so it already includes the first province's coins; the
        // blocked second click must leave it as it is.
        int purse = Purse();
        game.Stage.Click(BadgeOf(full[1]));
        Assert.Equal((true, purse), (input.inputBlocked, Purse()));
        game.RunUntil(() => !input.inputBlocked, mostSeconds: 3);

        // The same badge that was refused before now pays, and its coins block the input again.
        game.Stage.Click(BadgeOf(full[1]));
        Assert.True(input.inputBlocked && Purse() > purse);
        // Destroyed in mid-flight, the view can't wait for its coins to land, yet it must still
        // release the input.
        game.Services.Require<ResourceCollectAnimatorView>().sceneObject.Destroy(); // as for a battle
        game.Run(.1f);
        Assert.False(input.inputBlocked);
    }

    [Fact]
    public void Land_under_the_mouse_tells_its_name_unless_fog_or_a_window_lies_over_it()
    {
        game.EnterWarmode();
        Assert.Equal("provinces/ID_NINE_RICKS_NAME", Pointed(1));
        Assert.Null(Pointed(13));
        // Expect closes its window again, so the name comes back. The Touch further down leaves
        // the window open, and that hides the name of province 1.
        Expect<ProvinceDataView>(0);
        Assert.NotNull(Pointed(0));
        Touch(0);
        Assert.Null(Pointed(1));

        // Moves the mouse and steps one frame so that the map notices it. The label may keep an
        // old key while hidden, so the key counts only if the label is active.
        string? Pointed(int provinceId)
        {
            game.Stage.Move(OnScreen(Grid.all[provinceId].center));
            game.Stage.Step();
            LocalizedText name = game.Services.Require<WarmodeView>().pointedProvince.provinceName;
            return name.sceneObject.activeInHierarchy ? name.key : null;
        }
    }

    [Fact]
    public void A_province_that_was_won_becomes_the_players_before_his_eyes_and_nothing_waits_for_it()
    {
        // Takes provinces 0 to 2, so the fresh conquest, 2, is already the player's in the data.
        Own(3);
        IHolesConfig fog = game.Services.Require<IConfigsRepository>().GetConfig<IHolesConfig>("")!;
        // With all holes burnt there is no fog left to burn on arrival, during which clicks on the
        // land would do nothing.
        for (int i = 0; i < fog.holesTotal; i++)
            game.Services.Require<IHolesStorage>().SetBurnt(fog.GetHoleId(i), true);
        Storage.freshConquest = 2;
        game.Runner.StartWarmodeRegime();
        game.RunUntil(() => game.Stage.world.scenes.Find<ConquestScene>() is not null);
        // The data knows of the victory at once, while the view still shows the old owner until
        // the scene has played.
        Assert.Equal((true, false), (Provinces.GetProvinceBy(2)!.belongToUser, Grid.provincesViews[2].belongsToUser));
        game.Run(.5f);
        // Opening and closing a window takes about 1.2 seconds and must neither be held up by the
        // scene nor end it. With the waits of .5 and 3.3 that makes some 5 seconds, by which the
        // scene has to be gone.
        Expect<ProvinceDataView>(0);
        Assert.NotNull(game.Stage.world.scenes.Find<ConquestScene>());
        game.Run(3.3f);
        Assert.Null(game.Stage.world.scenes.Find<ConquestScene>());
        Assert.Equal((true, -1), (Grid.provincesViews[2].belongsToUser, Storage.freshConquest));
    }

    /// <summary>The enemy's turn doesn't wait for the banner.</summary>
    [Fact]
    public void Land_that_is_won_and_lost_at_once_is_seen_to_be_won_before_it_is_seen_to_be_lost()
    {
        Own(7);
        IHolesConfig fog = game.Services.Require<IConfigsRepository>().GetConfig<IHolesConfig>("")!;
        for (int i = 0; i < fog.holesTotal; i++)
            game.Services.Require<IHolesStorage>().SetBurnt(fog.GetHoleId(i), true);
        Storage.freshConquest = 5;
        // An army stands ready in 7 and heads for 5, the very province that was just won, so the
        // data loses it again while the conquest is still being shown.
        Storage.SetActiveArmy(7, "TURNIP_LEVY");
        Storage.SetActiveArmyDestination(5);
        game.Runner.StartWarmodeRegime();
        // A negative number means that no conquest is left to show. At that moment the view has
        // turned to the player although the data already says that 5 is lost.
        game.RunUntil(() => Storage.freshConquest < 0);
        Assert.Equal((false, true), (Provinces.GetProvinceBy(5)!.belongToUser, Grid.provincesViews[5].belongsToUser));
        // Only with the message does the view admit the loss.
        game.RunUntil(() => Top is MessageDialog);
        Assert.False(Grid.provincesViews[5].belongsToUser);
    }

    /// <summary>A new player needn't know that a speech has to be clicked away first.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)] // Enter leads there, too, line by line
    public void Whoever_knows_where_he_goes_clicks_the_land_while_somebody_still_speaks_of_it(bool isByKey)
    {
        Storage.warmodeWorldWatched = false;
        game.Runner.StartWarmodeRegime();
        game.RunUntil(() => Top is WarmodeWorldView);
        game.Run(.7f);
        WarmodeWorldView view = (WarmodeWorldView)Top!;
        // The button's position is used as a screen point as it is, without the camera that
        // provinces need.
        Vector3 land = view.chapterButtons[0].transform.position;
        if (!isByKey)
            game.Stage.Click(new Vector2(land.X, land.Y));
        // Does nothing for the mouse, whose single click must be enough. By key it presses Enter
        // five times, a second apart.
        for (int i = 0; isByKey && i < 5; i++)
        {
            game.Run(1);
            game.Stage.Press(Key.Enter);
        }
        game.RunUntil(() => Top is WarmodeView, mostSeconds: 8);
        Assert.True(Storage.warmodeWorldWatched);
    }

    [Fact]
    public void The_settings_open_on_the_map_too()
    {
        game.EnterWarmode();
        game.Stage.Click(
            game.Services.Require<WarmodeView>()
                .sceneObject.FindAll<Button>()
                .Single(button => button.sceneObject.name == "Settings")
                .sceneObject.rectangle.worldMiddle
        );
        game.RunUntil(() => Top is SettingsView, mostSeconds: 5);
    }

    /// <summary>
    /// A tip that is followed by another one has to be read. Any other tip closes, and the click also reaches the province under it.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData(",1", false)]
    public void A_click_beside_a_tip_reaches_the_land(string takesClick, bool reaches)
    {
        Own(7);
        game.EnterWarmode();
        WarmodeModel model = game.Services.Require<WarmodeModel>();
        TextWithImageTutorialPopup tip = game.Stage.world.scenes.FindAll<TextWithImageTutorialPopup>().Single();
        // The suffix becomes part of the message's text: with \",1\" the tip keeps the click to
        // itself, without it the click goes on to the land. The tip closes either way.
        tip.ShowAligned("tutorial/ID_STEPS_3,osbert" + takesClick, TutorialMessageAnchor.CenterBottom, new(0, 20), startDelay: 0);
        game.Run(1);
        Assert.Equal(tip, Top);
        Touch(Provinces.availableProvincesIds.First(model.CanAttackProvince));
        Assert.Equal(State.Closed, tip.state);
        // Compares type names, so that a failure says which window was on top.
        Assert.Equal(reaches ? nameof(AttackView) : nameof(WarmodeView), Top?.GetType().Name);
    }

    /// <param name="before">Where the player has just clicked when the words come, if anywhere.</param>
    [Theory]
    [InlineData(null, "", State.Closed)]
    [InlineData(null, ",1", State.Closed)]
    [InlineData(5, "", State.Opened)]
    [InlineData(5, ",1", State.Opened)]
    public void The_first_click_on_a_tip_counts_unless_it_is_half_of_a_double_click(int? before, string takesClick, State expected)
    {
        // Three seconds of rest keep the entry into the map from disturbing the clicks that
        // follow.
        game.EnterWarmode();
        game.Run(3);
        // A single number fills both coordinates, so this click falls on (5, 5), the same point as
        // the one after the tip has come. Only about .1 seconds lie between them, which makes the
        // second one half of a double click, and the tip must stay open.
        if (before is { } at)
            game.Stage.Click(new(at));
        TextWithImageTutorialPopup tip = game.Stage.world.scenes.FindAll<TextWithImageTutorialPopup>().Single();
        tip.ShowAligned("tutorial/ID_STEPS_3,osbert" + takesClick, TutorialMessageAnchor.CenterBottom, new(0, 20), startDelay: 0);
        game.Run(.1f);
        Assert.Equal(State.Opened, tip.state);
        game.Stage.Click(new(5));
        Assert.Equal(expected, tip.state);
    }

    [Fact]
    public void Whoever_is_in_a_hurry_home_comes_there_once()
    {
        game.EnterWarmode();
        int loaded = 0;
        game.Services.Require<IGameStarter>().OnRegimeExited += _ => loaded++;
        // The condition itself presses Escape each time it is checked, so many presses arrive
        // while the town is still loading.
        game.RunUntil(() =>
        {
            game.Stage.Press(Key.Escape);
            Assert.IsNotType<QuestionDialog>(Top); // the town, still behind the curtain, asks whether to end the game
            return game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false };
        });
        // A second departure set off by the surplus presses would show up within this second and
        // raise the count above 1.
        game.Run(1);
        Assert.Equal((GameRegime.CityBuilder, 1), (game.Runner.currentRegime, loaded));
    }

    /// <summary>
    /// Gives the player provinces 0 to count - 1 and starts the income of each of their currencies
    /// half a day ago, so that there is something to gather at once.
    /// </summary>
    private void Own(int count)
    {
        foreach (IProvince province in Enumerable.Range(0, count).Select(id => Provinces.GetProvinceBy(id)!))
        {
            province.belongToUser = true;
            foreach (string currency in province.GetCurrenciesLimits().currenciesMix)
                Storage.SetIncomeAccumulationStart(province.id, currency, game.Services.Require<IClock>().gameTime - HalfADay);
        }
    }

    /// <summary>
    /// Checks that a click on the province opens exactly a T, then closes it with Escape. The map
    /// must be on top before, and is again afterwards, so calls can follow each other.
    /// </summary>
    private void Expect<T>(int provinceId)
    {
        Touch(provinceId);
        Assert.IsType<T>(Top);
        game.Stage.Press(Viruzurive.Engine.Input.Key.Escape);
        game.Run(.6f);
        Assert.IsType<WarmodeView>(Top);
    }

    [Fact]
    public void A_click_at_a_province_while_the_fog_burns_does_nothing()
    {
        game.Runner.StartWarmodeRegime();
        // Get may still return null while the map is loading, and the pattern then simply waits
        // on.
        game.RunUntil(() => game.Services.Get<HolesRepository>() is { isAnimationsRunning: true });
        game.Run(.5f);
        WarmodeModel model = game.Services.Require<WarmodeModel>();
        Touch(Provinces.availableProvincesIds.First(id => !model.IsProvinceBelongToUser(id) && model.CanAttackProvince(id)));
        // The click mustn't be kept for later either, so the test looks at the map only after the
        // fire is out and two more seconds have passed.
        game.RunUntil(() => !game.Services.Require<HolesRepository>().isAnimationsRunning);
        game.Run(2);
        Assert.IsType<WarmodeView>(Top);
    }

    /// <summary>
    /// Clicks the province and waits long enough for a window to open; the window, if one comes, is
    /// left open.
    /// </summary>
    private void Touch(int provinceId)
    {
        game.Stage.Click(PlaceOf(provinceId));
        game.Run(.6f);
    }

    /// <summary>
    /// Finds a point that the grid itself assigns to the province instead of relying on its centre.
    /// It tries 41 by 41 points in steps of .05, from -20 * .05 = -1 to +1 around the centre on
    /// both axes, and takes the first that fits. First throws if there is none.
    /// </summary>
    private Vector2 PlaceOf(int provinceId)
    {
        Vector2 middle = Grid.all[provinceId].center;
        Vector2 place = (
            from x in Enumerable.Range(-20, 41)
            from y in Enumerable.Range(-20, 41)
            select middle + new Vector2(x, y) * .05f
        ).First(at => Grid.HandleTouchAt(at.X, at.Y) is { touchedPart: TouchedPart.Province } data && data.provinceId == provinceId);
        return OnScreen(place);
    }

    /// <summary>
    /// Works only for a province whose view has a silver badge; otherwise First throws.
    /// </summary>
    private Vector2 BadgeOf(int provinceId)
    {
        Transform badges = ((ProvinceView)Grid.provincesViews[provinceId]).currenciesViewParent;
        Vector3 place = badges.children.First(badge => badge.sceneObject.name == Silver).position;
        return OnScreen(new(place.X, place.Y));
    }

    private Vector2 OnScreen(Vector2 world) => Camera.Main(game.Stage.world)!.WorldToScreen(world);

    private int Purse() => game.Services.Require<ICurrencyRepository>().GetCurrencyAmount(Silver);
}
