/*
 * Plays the town as a user does, by clicks, drags, keys and resized windows, and checks which
 * houses answer, what is told, what is paid and where the camera ends. Most tests begin with Open,
 * which returns a game whose town is ready, and aim with ScreenPlaceOf, which turns a house's
 * place into pixels for the camera as it stands at that moment. Others need no running game: they
 * compare baked pictures with touch boxes, or run the content checks on records with a planted
 * mistake. Tests about slow computers put several inputs into one long frame, where their order
 * matters.
 */
using Viruzurive.Art.City;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Common.Pictures;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.City.Healing;
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Lessons;
using Viruzurive.Metagame.Lessons.InTown;
using Viruzurive.Metagame.Quests;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.PlayerView.Profile.Settings;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame.Warmode;

namespace Viruzurive.Tests.Metagame.City;

public sealed class TownTests : IDisposable
{
    private const int Scale = 12; // pixels for a unit of the world
    /// <summary>
    /// This has to match the text of the buildings' record to the letter, because the test of
    /// copied houses searches for it and replaces it.
    /// </summary>
    private const string HealersPlace = "\"xPosition\": 11.45, \"yPosition\": -5.1";

    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>The town is as high as the screen, whose background is black.</summary>
    [Theory]
    [InlineData(600)]
    [InlineData(625)]
    public void No_dark_line_lies_above_or_below_the_town(int screenHeight)
    {
        // The width follows from the height at 16 to 10, so 600 gives 960 and 625 gives 1000.
        float scale = TownPictures.ScaleFor(screenHeight * 16 / 10, screenHeight);
        using Atlas ground = TownPictures.BakeGround(TownPlan.Read(ContentFolder.Find()), scale);
        PixelSheet sheet = ground.Sheet;
        // One row more than the screen is allowed for rounding, but none less, since a missing row
        // would show the black background.
        Assert.InRange(sheet.Height, screenHeight, screenHeight + 1);
        // The last byte of a pixel is its opacity. Both opposite corners must be fully opaque, or
        // the background would shine through along the edge.
        Assert.Equal((255, 255), (sheet.Bytes[PixelSheet.BytesPerPixel - 1], sheet.Bytes[^1])); // the first pixel and the last
    }

    [Theory]
    [InlineData(18)]
    [InlineData(95)]
    [InlineData(215)]
    public void A_touch_opens_the_house_that_one_sees(int cityLevel)
    {
        ContentFolder content = ContentFolder.Find();
        CityBuildingsConfigLoader.CityBuildingsConfig config = new(
            StrictJson.ReadFile<BuildingParametersConfig>(content.PathOf("Metagame/CityBuilder/BuildingsConfig.json"))
        );
        List<(string Name, Vector2 Foot, Atlas Picture, Rectangle Box)> houses = [];
        // Places without a picture at this city level are left out, as nobody could see or touch
        // them. The order of the plan is kept, because the searches below rely on it.
        foreach (TownPlace place in TownPlan.Read(content).Places)
            if (place.PictureAt(cityLevel) is { } picture)
            {
                IBuildingConfig house = config.GetCityBuildingConfigBy(place.Name)!;
                Vector2 foot = new(house.GetPositionX(), house.GetPositionY());
                Rectangle bounds = house.GetBounds();
                // The lower corner of the configured bounds serves as the middle of the box,
                // measured from the foot, hence the half size taken off. With the foot at (0, 0),
                // the middle at (1, 2) and a size of (4, 2), the box begins at (-1, 1).
                houses.Add(
                    (place.Name, foot, TownPictures.BakeHouse(picture, Scale), new(foot + bounds.Lower - bounds.Size / 2, bounds.Size))
                );
            }
        // A fixed seed gives the same points in each run, so a failure can be repeated.
        RandomGenerator chance = new(5);
        (int tried, int right) = (0, 0);
        while (tried < 2000)
        {
            Vector2 at = new(chance.Get(-33f, 33f), chance.Get(-11.5f, 11.5f));
            // Searching from the end finds the house in front where pictures overlap. Without a
            // hit the tuple is the default one and its name is null, so points on bare ground are
            // skipped and not counted.
            if (houses.FindLast(house => IsDrawn(house.Picture, at - house.Foot)).Name is not { } seen)
                continue;
            tried++;
            if (houses.FindLast(house => house.Box.Contains(at)).Name == seen)
                right++;
        }
        foreach ((_, _, Atlas picture, _) in houses)
            picture.Dispose();
        // Boxes can't follow the outline of a picture exactly, so up to 100 of the 2000 points, or
        // five in a hundred, may lead to another house or to none.
        Assert.InRange(right, 1900, 2000);
    }

    [Fact]
    public void Houses_open_by_a_touch_and_not_by_a_drag_and_a_building_site_offers_to_hurry()
    {
        using GameStage game = Open();
        CityBuilderController city = game.Services.Require<CityBuilderController>();
        List<string> told = [];
        // Four different events write into one list, so the comparisons below check their order as
        // well as their number.
        city.OnActionActivated += action => told.Add($"{action}");
        city.OnBuildingCocoonClicked += name => told.Add($"site {name}");
        city.OnBuildingConstructed += name => told.Add($"built {name}");
        city.OnBuildingConstructionFinished += name => told.Add($"celebrated {name}");
        Vector2 gate = ScreenPlaceOf(game, "Gate");

        game.Stage.Drag(gate, gate - new Vector2(200, 0));
        Assert.Empty(told);
        // The gate's place is asked for anew, because the drag has moved the camera. The town must
        // have followed for at least 150 of the 200 pixels.
        Assert.True(Vector2.Distance(gate, ScreenPlaceOf(game, "Gate")) > 150);
        game.Stage.Drag(gate, gate + new Vector2(1200, 0)); // and never beyond the edge
        // The town begins at -33, and the hundredth beyond it is left for rounding.
        Assert.InRange(Camera.Main(game.Stage.world)!.seen.Left, -33.01f, 0);
        game.Stage.Drag(gate, gate - new Vector2(200, 0));

        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        // The drags have moved the view, so the camera goes back to the middle to bring the
        // healer's house onto the screen for the click.
        Camera.Main(game.Stage.world)!.transform.position = default;
        houses.UpgradeBuildingLevel("Heal");
        game.Run(.3f);
        game.Stage.Click(ScreenPlaceOf(game, "Heal"));
        Assert.Equal(["site Heal"], told);
        // Ends the work at once. The two further entries in the list come from this, not from a
        // click.
        houses.InterruptBuildingUpgrade("Heal");
        game.Run(3);
        Assert.Equal(["site Heal", "built Heal", "celebrated Heal"], told);
        houses.UpgradeBuildingLevel("Heal"); // nobody gets in while they build
        // The button goes to the same house as a touch would, so it must be refused as well while
        // the work lasts.
        game.Services.Require<CityBuilderView>().OnHeroActionButtonClicked("Healing");
        MessageDialog? refusal = null;
        game.RunUntil(() =>
            (refusal = game.Services.Require<IWidgetsStatusProvider>().topWidget as MessageDialog) is { state: State.Opened }
        );
        Assert.Equal(Localization.Loc("default/ID_FINISH_CONSTRUCTION_FIRST"), refusal!.messageText.text);
        game.Run(1);
        game.Stage.Press(Key.Escape);
        game.Run(1);
        // In the bare town the back key asks whether to leave. The answer is no, and the gate must
        // still react afterwards.
        game.Stage.Press(Key.Escape); // nobody leaves by mistake
        game.Click("ui/ID_NO");
        game.Run(1);
        game.Stage.Click(ScreenPlaceOf(game, "Gate"));
        Assert.Equal("Conquest", told[^1]);
    }

    [Fact]
    public void Ruins_say_what_they_would_be_for_and_a_button_what_has_to_be_built()
    {
        using GameStage game = Open();
        CityBuilderView town = game.Services.Require<CityBuilderView>();
        // A touch on the ruin describes the house, whereas the button below names the house that
        // is missing, although both concern the healer.
        Assert.Equal(Localization.Loc("city/ID_HEAL_1_DESCRIPTION"), Read(() => game.Stage.Click(ScreenPlaceOf(game, "Heal"))));
        Assert.Equal(
            string.Format(Localization.Loc("default/ID_BUILD_FIRST_SINGLE"), Localization.Loc("city/ID_HEAL_1")),
            Read(() => town.OnHeroActionButtonClicked("Healing"))
        );
        // The message joins the names with commas, so this order has to be the one in which the
        // game lists the statues.
        string[] statues = ["CHAMPIONS", "FEAT", "WISE", "NOMADS", "DAMNED"];
        Assert.Equal(
            string.Format(
                Localization.Loc("default/ID_BUILD_FIRST_MULTIPLE"),
                string.Join(", ", statues.Select(statue => Localization.Loc($"city/ID_STATUE{statue}_1")))
            ),
            Read(() => town.OnHeroActionButtonClicked("HeroesLevels"))
        );

        // Takes the way of asking as an argument, since a touch and a button are to be compared.
        // It returns only when the town is on top again and has had half a second to settle, so
        // that the next question doesn't meet a window that is still closing.
        string Read(Action ask)
        {
            IWidgetsStatusProvider widgets = game.Services.Require<IWidgetsStatusProvider>();
            ask();
            game.RunUntil(() => widgets.topWidget is MessageDialog { state: State.Opened });
            string text = ((MessageDialog)widgets.topWidget!).messageText.text;
            game.Stage.Press(Key.Escape);
            game.RunUntil(() => widgets.topWidget == town);
            game.Run(.5f);
            return text;
        }
    }

    [Fact]
    public void The_plus_beside_the_coins_goes_for_a_window_and_stays_for_a_tooltip()
    {
        using GameStage game = Open();
        CanvasGroup plus = game.Services.Require<CityBuilderView>().infoPanel.Find("res2")!.more!.Get<CanvasGroup>();
        // A tooltip becomes the topmost widget too. The plus therefore can't depend merely on
        // whether the town is on top, and this half of the test would fail if it did.
        TooltipWidget.ShowAutoAlign("Gold", new(640, 300, 0), 0);
        game.Run(.5f);
        Assert.Equal((true, 1), (game.Services.Require<IWidgetsStatusProvider>().topWidget is TooltipWidget, plus.alpha));
        game.Services.Require<IMessageDialog>().ShowMessage("Gold", null);
        game.Run(.5f);
        Assert.Equal(0, plus.alpha);
    }

    [Fact]
    public void A_double_click_on_a_building_site_pays_nothing()
    {
        using GameStage game = Open();
        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        ICurrencyRepository purse = game.Services.Require<ICurrencyRepository>();
        houses.UpgradeBuildingLevel("Tower");
        game.Run(1);
        SpeedUpButton haste = game.Services.Require<CityBuilderView>().speedUpButton;
        Vector2 at = Camera.Main(game.Stage.world)!.WorldToScreen(game.Services.Require<ICityBuildingView>("Tower").position);
        game.Stage.Click(at);
        game.Run(.1f);
        Assert.True(haste.isShown);
        // The second click falls on the same spot a tenth of a second later, when the button for
        // haste is already shown. It may neither pay nor hide the button.
        game.Stage.Click(at);
        game.Run(.5f);
        Assert.Equal((60, true), (purse.GetCurrencyAmount("gold"), haste.isShown));
        // This is what protects the purse: the button must not lie under the spot where the site
        // was clicked.
        Assert.False(haste.sceneObject.rectangle.Contains(at)); // nor does he who clicks a second time by chance
        game.Stage.Click(WindowStage.Middle(haste));
        game.Run(.5f);
        // A click on the button itself does pay. Haste costs 2 of the 60 coins here, and the
        // building is finished.
        Assert.Equal((58, false), (purse.GetCurrencyAmount("gold"), houses.GetBuildingBy("Tower")!.inConstruction));
    }

    [Fact]
    public void On_a_slow_computer_a_click_beside_a_building_site_pays_for_no_haste_that_nobody_has_seen()
    {
        using GameStage game = Open();
        ICurrencyRepository purse = game.Services.Require<ICurrencyRepository>();
        game.Services.Require<ICityBuildingStructure>().UpgradeBuildingLevel("Tower");
        game.Run(1);
        game.Stage.Click(ScreenPlaceOf(game, "Tower"));
        // The place is taken from the button before the player could have seen it, which is just
        // where a hasty click might land.
        Vector2 haste = WindowStage.Middle(game.Services.Require<CityBuilderView>().speedUpButton);
        game.Stage.ClickMeanwhile(.2f, haste);
        game.Run(.5f);
        // The purse still holds the 60 coins that the game began with, so the click on the unseen
        // button bought nothing.
        Assert.Equal(60, purse.GetCurrencyAmount("gold"));
    }

    /// <summary>He would stand in the town, and the battle's screen would lie over it for good.</summary>
    [Fact]
    public void On_a_slow_computer_a_click_that_was_made_as_a_battle_began_opens_no_house_behind_the_window()
    {
        using GameStage game = Open();
        ProvinceAttack attack = new(game.Services);
        // A button of the test's own starts the battle straight from the town, without the way
        // over the map.
        Button fight = UIManager.main.transform.AddButton(ButtonKind.Main, "ui/ID_ATTACK", () =>
            game.Runner.StartBattleRegime(attack.SetUp(attack.targets.First()))
        );
        game.Run(.1f);
        // Both clicks are handed over together: the first starts the battle, and the second, on
        // the gate, is still waiting when it does.
        game.Stage.ClickMeanwhile(.2f, WindowStage.Middle(fight), ScreenPlaceOf(game, "Gate"));
        game.RunUntil(() => !game.Runner.isLoading, 60);
        // Had the gate opened, the map would have been asked for as well and the battle might not
        // be the regime that remains.
        Assert.Equal(GameRegime.Battle, game.Runner.currentRegime);
    }

    [Fact]
    public void On_a_slow_computer_whoever_pulls_at_the_town_twice_moves_it_twice_and_opens_no_house()
    {
        using GameStage game = Open();
        List<string> told = [];
        game.Services.Require<CityBuilderController>().OnActionActivated += action => told.Add($"{action}");
        Vector2 gate = ScreenPlaceOf(game, "Gate"),
            beside = gate - new Vector2(80, 0);
        // Each inner list reaches the game in one frame of a fifth of a second. In the third frame
        // the first pull ends and the second begins, so a game that looked just at the state after
        // the frame would see a button held all along and a pointer that went back.
        foreach (
            InputRecord[] records in (InputRecord[][])
                [
                    [InputRecord.Press(gate)],
                    [InputRecord.Move(beside)],
                    [InputRecord.Release(beside), InputRecord.Move(gate), InputRecord.Press(gate)],
                    [InputRecord.Move(beside)],
                    [InputRecord.Release(beside)],
                ]
        )
        {
            foreach (InputRecord record in records)
                game.Stage.machine.input.Post(record);
            game.Stage.Step(.2f);
        }
        Assert.Empty(told);
        // Two pulls of 80 pixels to the left make 160. If the way back between them counted as
        // dragging, the town would have returned and the difference would be far smaller.
        Assert.Equal(160, gate.X - ScreenPlaceOf(game, "Gate").X, 1f);
    }

    [Fact]
    public void Whoever_pulls_at_the_window_never_looks_beyond_the_town()
    {
        using GameStage game = Open();
        // Grown by a hundredth of a unit, so that rounding at the edge doesn't count as looking
        // beyond it.
        Rectangle town = game.Services.Require<ICityGraphics>().background.worldRect.Grown(.01f);
        foreach ((int width, int height) in ((int, int)[])[(1024, 768), (2560, 1080), (700, 900), (3840, 1000), (1280, 720)])
        {
            Vector2 middle = game.Stage.world.view.size / 2;
            // Pulls by the width that the window is about to have, so the view already lies at the
            // right edge or close to it when the shape changes. There a wider window would uncover
            // what lies outside.
            game.Stage.Drag(middle, middle - new Vector2(width, 0));
            game.Stage.Resize(width, height);
            game.Run(.1f);
            Rectangle seen = Camera.Main(game.Stage.world)!.seen;
            // Two opposite corners suffice, since a rectangle that holds both holds all that is
            // seen.
            Assert.True(town.Contains(seen.Lower) && town.Contains(seen.Upper), $"{width} x {height} shows {seen}");
        }
    }

    [Fact]
    public void Whoever_has_begun_a_long_building_is_asked_once_he_sees_the_town_again_whether_he_wants_to_hear_of_it()
    {
        using GameStage game = Open();
        IWidgetsStatusProvider widgets = game.Services.Require<IWidgetsStatusProvider>();
        INotificationAuthorizationStatus reminders = game.Services.Require<INotificationAuthorizationStatus>();
        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        houses.UpgradeBuildingLevel("Heal"); // takes no time worth a question
        game.Run(3);
        Assert.IsType<CityBuilderView>(widgets.topWidget);
        // The healer's house has to be finished, or the button below would be refused and no
        // healing window would open.
        houses.InterruptBuildingUpgrade("Heal");
        game.Run(3);

        houses.UpgradeBuildingLevel("Pyramid");
        // Opens another window before a frame has run, so the question about the long building
        // finds the town covered and has to wait.
        game.Services.Require<CityBuilderView>().OnHeroActionButtonClicked("Healing");
        game.Run(4);
        // After four seconds the healing window is still on top, which shows that the question
        // didn't push in front of it.
        Assert.IsType<HealingActionView>(widgets.topWidget);
        game.Stage.Press(Key.Escape);
        game.RunUntil(() => widgets.topWidget is QuestionDialog { state: State.Opened });
        Assert.False(reminders.authorized);
        game.Click("ui/ID_YES");
        game.RunUntil(() => widgets.topWidget is CityBuilderView);
        // The yes alone may switch the reminders on. They were still off while the question stood
        // open.
        Assert.True(reminders.authorized);

        // A player who no longer wants reminders can switch them off in the settings.
        game.Services.Require<ISettingsController>().Show();
        game.RunUntil(() => widgets.topWidget is SettingsView { state: State.Opened });
        game.Stage.Click(WindowStage.Middle(((SettingsView)widgets.topWidget!).remindersButton.button));
        Assert.False(reminders.authorized);
    }

    [Fact]
    public void A_group_of_buttons_gives_way_to_the_back_key_and_to_a_house()
    {
        using GameStage game = Open();
        CityBuilderView town = game.Services.Require<CityBuilderView>();
        IWidgetsStatusProvider widgets = game.Services.Require<IWidgetsStatusProvider>();
        game.Stage.Click("ui/ID_HEROES_GROUP");
        game.Run(.1f);
        Assert.Equal(1, town.heroButtonsGroup.alpha);
        game.Stage.Press(Key.Escape);
        game.Run(.5f);
        // The back key closes the group and goes no further. Otherwise the question about leaving
        // would now lie over the town.
        Assert.Equal((0f, town), (town.heroButtonsGroup.alpha, widgets.topWidget));

        int opened = 0;
        town.OnHeroGroupClicked += () => opened++;
        // Each round is a double click that counts as one. The three rounds open, close and open
        // the group, which leaves it visible with two openings counted.
        for (int i = 0; i < 3; i++)
        {
            game.Stage.Click("ui/ID_HEROES_GROUP");
            game.Stage.Click("ui/ID_HEROES_GROUP"); // a double click doesn't close what it has opened
            game.Run(.5f);
        }
        Assert.Equal((1f, 2), (town.heroButtonsGroup.alpha, opened)); // closing it is no opening
        // The touch has to do both: close the group and still open the house, not be used up by
        // the closing.
        game.Stage.Click(ScreenPlaceOf(game, "Barrack"));
        game.Run(1);
        Assert.Equal(0, town.heroButtonsGroup.alpha);
        Assert.NotEqual(town, widgets.topWidget);
    }

    [Fact]
    public void A_clock_answers_before_the_house_in_front_of_it_and_of_two_houses_the_front_one()
    {
        using GameStage game = Open();
        List<string> told = [];
        game.Services.Require<CityBuilderView>().OnCityBuildingTouched += told.Add;
        game.Services.Require<ICityBuildingStructure>().UpgradeBuildingLevel("Heal");
        game.Run(.3f);
        // The place of the clock is kept, because the clock is gone once the house is finished,
        // and the same spot is clicked again then.
        Vector3 clock = ((ConstructionTimerView)game.Services.Require<ICityBuildingView>("Heal").constructionTimerView).transform.position;
        // Both houses are moved so that their bodies lie over the clock. The higher number is
        // drawn in front, so the Barrack covers the Gate and has to win between the two.
        foreach ((string house, int order) in ((string, int)[])[("Barrack", 3001), ("Gate", 3000)])
        {
            ICityBuildingView view = game.Services.Require<ICityBuildingView>(house);
            view.MoveTo(clock.X, clock.Y - .6f);
            view.SetDrawOrder(order);
        }
        Vector2 place = Camera.Main(game.Stage.world)!.WorldToScreen(new Vector2(clock.X, clock.Y));
        game.Stage.Click(place);
        game.Services.Require<ICityBuildingStructure>().InterruptBuildingUpgrade("Heal");
        game.Run(.3f);
        game.Stage.Click(place);
        // The first click went to the clock, although two houses lie in front of it. Without the
        // clock the same spot belongs to the Barrack, and the Gate behind it isn't told of.
        Assert.Equal(["Heal", "Barrack"], told);
    }

    [Fact]
    public void What_a_higher_tavern_brings_is_told_although_the_player_was_on_the_map_when_it_was_finished()
    {
        using GameStage game = Open();
        game.Runner.EnterRegime(GameRegime.Warmode);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });
        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        // Grades rise one at a time, so this repeats until the second stands, whatever the
        // tavern's grade was at the beginning.
        while (!houses.IsBuildingBuilt("Tavern", 2))
        {
            houses.UpgradeBuildingLevel("Tavern");
            houses.InterruptBuildingUpgrade("Tavern");
        }
        // Finishing it on the map must not mark the information as seen, or nothing would be told
        // in the town.
        Assert.False(game.Services.Require<IQuestsStorage>().tavernInfoWatched);
        game.Runner.EnterRegime(GameRegime.CityBuilder);
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        game.Services.Require<QuestsController>().ShowView("");
        game.RunUntil(() => game.Services.Require<IQuestsStorage>().tavernInfoWatched, mostSeconds: 5);
    }

    [Fact]
    public void Whoever_is_in_the_town_sees_that_the_tower_has_become_free()
    {
        using GameStage game = Open();
        // The sign is looked up while the town is open and kept, so the test observes the very
        // object that the player has before him, not one built on a later visit.
        SceneObject sign = ((CityBuildingView)game.Services.Require<ICityBuildingView>("Tower"))
            .transform.FindChild("Signs/TowerMarker")!
            .sceneObject;
        ITowerStorage tower = game.Services.Require<ITowerStorage>();
        tower.firstTower = false;
        game.Services.Require<ITowerFreeEntrance>().Close();
        Assert.False(sign.active);
        // Instead of waiting, the last free climb is moved eight days, or 691,200 seconds, into
        // the past. The game has to notice by itself that the entrance is free again.
        tower.freeEntranceUsedTime -= 8 * 24 * 3600;
        game.RunUntil(() => tower.freeEntranceUnlocked);
        Assert.True(sign.active);
    }

    [Fact]
    public void The_gate_leads_to_the_map_and_from_a_battle_there_one_comes_home()
    {
        using GameStage game = Open();
        game.Services.Require<IWarmodeStorage>().warmodeWorldWatched = true;
        game.Stage.Click(ScreenPlaceOf(game, "Gate"));
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false });
        // The attack waits until the fog has stopped moving, as the map is still busy with it
        // after loading has ended.
        game.RunUntil(() => !game.Services.Require<IHoleAnimationsHandler>().isAnimationsRunning);
        game.Attack();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Battle, isLoading: false });
        game.Runner.EnterRegime(GameRegime.CityBuilder);
        // The end of loading isn't enough. The town must also be activated before it takes clicks,
        // and its provider may be absent until then, which the pattern treats as not ready.
        game.RunUntil(() =>
            game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false }
            && game.Services.Get<ICityBuilderStatusProvider>() is { activated: true }
        );
        game.Run(1); // the curtain opens
        game.Stage.Click(ScreenPlaceOf(game, "Barrack"));
        game.RunUntil(() => game.Services.Require<IWidgetsStatusProvider>().topWidget is not CityBuilderView);
    }

    [Theory]
    [InlineData("Heal", 1, "Mill", 1, "grade 1 waits for ever: Mill 1")]
    [InlineData("Heal", 1, "Heal", 99, "grade 1 waits for ever: Heal 99 (of 1)")]
    [InlineData("Hall", 1, "Mill", 0, "there is no picture \"Hall_1\"")]
    [InlineData("Heal", 501, "Mill", 0, "wants city level 501, and none is higher than 500")]
    public void The_check_names_houses_that_nobody_can_see_or_build(string name, int cityLevel, string needed, int grade, string reason)
    {
        // Builds a house with a single grade, whose picture is the name with "_1" behind it. The
        // one condition it carries is the needed house at the given grade.
        SerializableCityBuildingConfig House(string name, int cityLevel, string needed, int neededGrade) =>
            new()
            {
                name = name,
                grades =
                [
                    new()
                    {
                        availableInGame = true,
                        resourceName = name + "_1",
                        cityLevelUnlock = cityLevel,
                        blockingBuildings = [new(needed, neededGrade)],
                    },
                ],
            };
        BuildingParametersConfig config = new()
        {
            cityBuildingConfigs = [House(name, cityLevel, needed, grade), House("Mill", 1, name, grade)],
        };
        Assert.Contains(HousesCheck.Find(config, highestCityLevel: 500), fault =>
            fault.Field == name && fault.Reason.Contains(reason, StringComparison.Ordinal)
        );
    }

    /// <summary>Mistakes that developers easily make when they copy a building's record.</summary>
    [Theory]
    [InlineData("BuildingsBuildOrder", "    \"Heal\",\n", "", "buildingsOrder: lacks Heal, which is never offered then.")]
    [InlineData(
        "BuildingsConfig",
        "[{\"buildingName\": \"TownHall\", \"gradeLevel\": 1}]",
        "[]",
        "Heal: stands in every town from the first day, and nobody pays for it"
    )]
    [InlineData(
        "BuildingsConfig",
        HealersPlace,
        "\"xPosition\": -7, \"yPosition\": -9",
        "Tavern: it stands in the way of Heal. There is room for Tavern at"
    )]
    [InlineData("BuildingsConfig", HealersPlace, "\"xPosition\": 15.5, \"yPosition\": -8.8", "Heal: it stands in the river.")]
    [InlineData(
        "BuildingsConfig",
        "{\"currencyName\": \"wood\", \"currencyAmount\": 10}",
        "{\"currencyName\": \"wood\", \"currencyAmount\": 301}",
        "Heal: grade 1 costs 301 wood at city level 3, when the town has room for 300."
    )]
    [InlineData("BuildingsConfig", "\"constructionTime\": 5\n", "\"constructionTime\": 30\n", "Heal: grade 1 may be finished for nothing")]
    [InlineData(
        "BuildingsConfig",
        "\"cityLevelUnlock\": 65,",
        "\"cityLevelUnlock\": 69,",
        "Elf: grade 2 wants city level 69, and whoever fights with his first heroes alone is stuck at 68."
    )]
    public void The_check_names_what_is_wrong_with_a_copied_house(string file, string sound, string trap, string fault)
    {
        using FreshFolder folder = new();
        // The data give the bare name, and the path within the content folder is made from it.
        file = $"Metagame/CityBuilder/{file}.json";
        string text = File.ReadAllText(ContentFolder.Find().PathOf(file));
        // Guards the test itself. If the content no longer held this text, nothing would be
        // replaced and the check would be run on the unchanged record.
        Assert.Contains(sound, text);
        ContentReport report = new(new ChangedContent(folder.path, file, text.Replace(sound, trap)).Folder);
        // The planted mistakes belong to different checks, so all three write into one report and
        // the expected fault may come from any of them.
        new HousesCheck().Run(report);
        new HousePricesCheck().Run(report);
        new TownGrowthCheck().Run(report);
        Assert.Contains(report.Faults, named => named.ToString().Contains(fault, StringComparison.Ordinal));
    }

    [Fact]
    public void A_slow_finger_drags_too_however_many_frames_a_second_there_are()
    {
        using GameStage game = Open();
        Camera eye = Camera.Main(game.Stage.world)!;
        Vector2 from = new(640, 400);
        game.Stage.machine.input.Post(InputRecord.Move(from));
        game.Stage.machine.input.Post(InputRecord.Press(from));
        // Pointer and press get a frame of their own, so that the moves that follow belong to a
        // button already held. Nothing is drawn, because only the camera's place matters.
        game.Stage.machine.Step(1 / 144f, draws: false);
        for (int i = 1; i <= 144; i++)
        {
            // A step of 1.5 pixels is tiny for a single frame, but 144 of them make 216 pixels in
            // a second. A drag measured from frame to frame might never be recognised, whereas the
            // way from the press is long enough.
            game.Stage.machine.input.Post(InputRecord.Move(from - new Vector2(i * 1.5f, 0)));
            game.Stage.machine.Step(1 / 144f, draws: false);
        }
        Assert.InRange(eye.transform.position.X, 5, 8);
    }

    /// <summary>The house may be finished by itself while the player still reads what to do.</summary>
    [Fact]
    public void The_button_that_a_lesson_has_held_goes_by_itself_again()
    {
        using GameStage game = Open();
        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        houses.UpgradeBuildingLevel("Heal");
        // Both tasks are made before the first round begins, while the healer's house is still a
        // building site. The first round finishes it, so the second task meets a house that is
        // already done and must count as completed too.
        foreach (
            ITutorialStepTask task in (ITutorialStepTask[])
                [new ClickBuildingCocoonTask(game.Services, "Heal"), new SpeedUpBuildingTask(game.Services, "Heal")]
        )
        {
            task.HandleUserActions();
            houses.InterruptBuildingUpgrade("Heal");
            Assert.True(task.completed);
            // Lets go of what the task has held. The rest of the test depends on it, since a
            // button still held would never fade.
            task.IgnoreUserActions();
        }
        houses.UpgradeBuildingLevel("Barrack");
        game.Run(.3f);
        game.Stage.Click(ScreenPlaceOf(game, "Barrack"));
        CanvasGroup button = game.Services.Require<CityBuilderView>().speedUpButton.Get<CanvasGroup>();
        Assert.Equal(1, button.alpha);
        // Nobody clicks any more. The button has to fade by itself, as it does when no lesson has
        // ever touched it.
        game.RunUntil(() => button.alpha == 0);
    }

    [Fact]
    public void Whoever_lets_go_of_the_town_beneath_a_window_loses_no_click_afterwards()
    {
        using GameStage game = Open();
        List<string> told = [];
        game.Services.Require<CityBuilderView>().OnCityBuildingTouched += told.Add;
        Vector2 from = new(640, 400),
            to = from - new Vector2(100, 0);
        // Press and move go into separate frames, so the drag has begun before the question opens
        // over it.
        Do(InputRecord.Move(from), InputRecord.Press(from));
        Do(InputRecord.Move(to));
        game.Stage.Press(Key.Escape);
        game.RunUntil(() => game.Services.Require<IWidgetsStatusProvider>().topWidget is QuestionDialog { state: State.Opened });
        // The button is released while the question covers the town. If the town missed this, it
        // would believe itself dragged still and swallow the next click.
        Do(InputRecord.Release(to));
        game.Click("ui/ID_NO");
        game.RunUntil(() => game.Services.Require<IWidgetsStatusProvider>().topWidget is CityBuilderView);
        game.Run(.5f);
        game.Stage.Click(ScreenPlaceOf(game, "Barrack"));
        Assert.Equal(["Barrack"], told);

        // Posts the records together and then runs the game for a tenth of a second, so that one
        // call is handled before the next begins.
        void Do(params InputRecord[] records)
        {
            foreach (InputRecord record in records)
                game.Stage.machine.input.Post(record);
            game.Run(.1f);
        }
    }

    /// <summary>
    /// Tells whether the picture is opaque at a place given in world units from the house's foot.
    /// The test uses it as the measure of what a player sees.
    /// </summary>
    private static bool IsDrawn(Atlas atlas, Vector2 fromFoot)
    {
        Picture house = atlas.Get("house");
        // The pivot is counted from below but the rows of the sheet from above, hence one minus
        // the pivot and the minus before the height. With the area at 0, a width of 100, a pivot
        // of .5 and 2 units to the right, x is 50 + 24 = 74.
        int x = (int)(house.Area.X + house.Pivot.X * house.Area.Width + fromFoot.X * Scale),
            y = (int)(house.Area.Y + (1 - house.Pivot.Y) * house.Area.Height - fromFoot.Y * Scale);
        // Beyond its own area the sheet may hold nothing or something else, so such a place counts
        // as empty before a byte is read.
        if (x < house.Area.X || y < house.Area.Y || x >= house.Area.X + house.Area.Width || y >= house.Area.Y + house.Area.Height)
            return false;
        return atlas.Sheet.Bytes[y * atlas.Sheet.Stride + x * PixelSheet.BytesPerPixel + 3] > 240; // a shadow is no house
    }

    private static Vector2 ScreenPlaceOf(GameStage game, string house)
    {
        Vector3 foot = ((CityBuildingView)game.Services.Require<ICityBuildingView>(house)).transform.position;
        // The foot lies on the lower edge of a house, so the aim is .6 units higher, on its body.
        // The result holds until the camera moves and has to be asked for again after a drag.
        return Camera.Main(game.Stage.world)!.WorldToScreen(new Vector2(foot.X, foot.Y) + new Vector2(0, .6f));
    }

    private GameStage Open()
    {
        GameStage game = new(folder.path, toCity: true);
        // Get may find no provider while the game is still starting, and the pattern then simply
        // isn't met. The short run afterwards gives the town some frames before the first input.
        game.RunUntil(() =>
            game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false }
            && game.Services.Get<ICityBuilderStatusProvider>() is { activated: true }
        );
        game.Run(.2f);
        return game;
    }
}
