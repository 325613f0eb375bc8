using Viruzurive.Core.Device;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.City.Announcements;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Chests.Opening;
using Viruzurive.PlayerView.Chests.Waiting;
using Viruzurive.PlayerView.MainScreen.Announcements;
using Viruzurive.PlayerView.Shop.Coins;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.City;

public sealed class AnnouncementsTests
{
    /// <summary>Each number of the story adds an announcement with that rating; a negative one removes it.</summary>
    [Theory]
    [InlineData("5 3 1", "5 3 1")]
    [InlineData("1 7 3 4 2 6 5", "7 6 5 4 3 2")]
    [InlineData("1 7 3 4 2 6 5 -4", "7 6 5 3 2 1")]
    [InlineData("7 6 5 4 3 2 1 -1 -3", "7 6 5 4 2")] // who goes while he waits doesn't come back
    [InlineData("3 2 5 4 6 7 8 1 -8 -5 -4", "7 6 3 2 1")]
    public void The_most_important_come_first_and_the_others_wait(string story, string shown)
    {
        using WindowStage stage = new();
        AnnouncementsPanel panel = stage.Make<CityBuilderView>("Metagame/UI/CityBuilderView").announcementsPanel;
        // The panel has six places here. "1 7 3 4 2 6 5" shows 7 down to 2 and lets 1 wait; a
        // following -4 frees a place, and 1 moves in at the end.
        foreach (int step in story.Split(' ').Select(int.Parse))
            if (step > 0)
                panel.AddAnnouncement(new AnnouncementInfo { id = $"{step}", rating = step });
            else
                panel.RemoveAnnouncement($"{-step}");
        // The order is judged by where the buttons stand, so they must be laid out before their
        // positions are read.
        stage.Stage.world.canvases.LayOut();
        Assert.Equal(
            shown,
            string.Join(
                ' ',
                panel
                    .buttons.Where(button => button.sceneObject.active)
                    .OrderBy(button => button.transform.position.X)
                    .Select(button => button.announcementInfo!.id)
            )
        );
    }

    [Fact]
    public void Whoever_moves_up_keeps_his_time_and_whether_he_has_news()
    {
        using WindowStage stage = new();
        AnnouncementsPanel panel = stage.Make<CityBuilderView>("Metagame/UI/CityBuilderView").announcementsPanel;
        panel.AddAnnouncement(new AnnouncementInfo { id = "chest", rating = 3 });
        panel.AddAnnouncement(
            new AnnouncementInfo
            {
                id = "gold",
                rating = 2,
                timeLimited = true,
            }
        );
        panel.AddAnnouncement(
            new AnnouncementInfo
            {
                id = "events",
                rating = 1,
                showMarker = true,
            }
        );
        // Both are changed after the announcement was added. They must therefore travel with it
        // when the chest goes and the others move to another button, instead of being taken anew
        // from the values given at the start.
        panel.SetTimeTillAnnouncementEnd("gold", 5);
        panel.ShowAnnouncementMarker("events", false);
        panel.RemoveAnnouncement("chest");
        // A button without an announcement has a null announcementInfo and is passed over.
        AnnouncementButton gold = panel.buttons.Single(button => button.announcementInfo?.id == "gold"),
            events = panel.buttons.Single(button => button.announcementInfo?.id == "events");
        // Five seconds read 00:00:05, and the marker stays off although "events" was added with
        // showMarker set.
        Assert.Equal(("00:00:05", false), (gold.timerText.text, events.marker.active));
    }

    [Fact]
    public void Only_buttons_inside_the_panel_are_used()
    {
        using WindowStage stage = new();
        AnnouncementsPanel panel = stage.Make<CityBuilderView>("Metagame/UI/CityBuilderView").announcementsPanel;
        stage.Stage.world.canvases.LayOut();
        // From the third button on, all are taken out of the layout and put 300 below, outside the
        // panel, which leaves two places.
        foreach (AnnouncementButton button in panel.buttons[2..])
            (button.sceneObject.Get<LayoutItem>().ignored, button.sceneObject.rectangle.anchoredPosition) = (true, new(0, -300));
        for (int i = 1; i < 5; i++)
            panel.AddAnnouncement(new AnnouncementInfo { id = $"{i}", rating = i });
        stage.Run(.1f);
        // Of the ratings 1 to 4 only the two highest find a place. A button that was left over
        // without an announcement would fail here too, as its id couldn't be read.
        Assert.Equal(["4", "3"], panel.buttons.Where(button => !button.isDestroyed).Select(button => button.announcementInfo!.id));
    }

    [Fact]
    public void A_won_chest_lies_behind_its_sign_also_without_a_market()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true);
        // The town has to be active first, for its announcements are asked for right afterwards.
        game.RunUntil(() => game.Services.Get<ICityBuilderStatusProvider>() is { activated: true });
        IAnnouncementsProvider announcements = game.Services.Require<IAnnouncementsProvider>();
        ILootboxesRepository chests = game.Services.Require<ILootboxesRepository>();
        Assert.False(IsSeen());
        chests.AddPendingLootbox("WOOD_CHEST");
        chests.AddPendingLootbox("IRON_CHEST");
        Assert.True(IsSeen());
        // The panel puts high ratings first, so the lowest rating means that the chests give way
        // to every other announcement.
        Assert.Equal(OwnChestsAnnouncement.ANNOUNCEMENT_ID, announcements.unlockedAnnouncements.MinBy(static shown => shown.rating)!.id);

        announcements.ActivateAnnouncement(OwnChestsAnnouncement.ANNOUNCEMENT_ID);
        game.RunUntil(() => game.Stage.world.scenes.Find<LootboxesView>() is { state: State.Opened });
        // Sorted from left to right, so that the second button is the neighbour whose place could
        // shift when the first chest goes.
        Button[] buttons = [.. game.Stage.FindButtons("lootboxes/ID_OPEN").OrderBy(static button => button.rectangle.worldMiddle.X)];
        Vector2 second = buttons[1].rectangle.worldMiddle;
        Open(buttons[0]);
        Assert.Equal((1, second), (chests.pendingLootboxesTotal, buttons[1].rectangle.worldMiddle)); // it hasn't moved below the pointer
        Open(buttons[1]);
        Assert.False(IsSeen());

        // Opens one chest and clicks on until its animation is closed or no longer found, so the
        // number of steps in an opening doesn't matter. Only then can the next button be clicked.
        void Open(Button button)
        {
            game.Stage.Click(button.rectangle.worldMiddle);
            game.Run(1);
            while (game.Stage.world.scenes.Find<LootboxOpenAnimationView>() is { state: not State.Closed })
            {
                game.Stage.Click(new Vector2(640, 100));
                game.Run(1);
            }
        }

        // Asks the provider anew at each call, so the same check serves before, between and after
        // the chests.
        bool IsSeen() => announcements.unlockedAnnouncements.Any(static shown => shown.id == OwnChestsAnnouncement.ANNOUNCEMENT_ID);
    }

    [Fact]
    public void Doubled_gold_counts_down_begins_anew_and_goes_at_its_end()
    {
        SetClock clock = new();
        Discount discount = new() { activeDiscountEndTime = 1100 };
        // Shared by the event handlers below and by Coins, so it keeps the order of events across
        // both.
        List<string> told = [];
        Coins coins = new(told);
        using WindowStage stage = new();
        IQuestionDialog questions = stage.Make<IQuestionDialog>("Metagame/UI/Dialogs/QuestionDialog");
        AnnouncementsProvider announcements = new();
        // Added before anybody listens, which is why the expected list doesn't begin with a "new".
        announcements.AddAnnouncement(
            new CoinsPacksDiscountAnnouncement(discount, coins, questions, clock, new Texts(), new AnnouncementsIconsRepository(null))
        );
        announcements.OnAnnouncementUnlocked += info => told.Add("new " + info.id);
        announcements.OnAnnouncementTimeChanged += (id, seconds) => told.Add($"{seconds}");
        announcements.OnAnnouncementRemoved += id => told.Add("gone " + id);
        Assert.Equal("COINS_PACKS_DISCOUNT", announcements.unlockedAnnouncements.Single().id);
        // One second before the end at 1100, which tells "1".
        clock.Set(1099);
        // A new discount while the old one still runs: the announcement goes and comes again, now
        // with its end at 1200.
        discount.Activate(1200);
        clock.Set(1199);
        // At 1199 there was one second left. From 1200 on no further number is told, and by 1201
        // the announcement has gone just once.
        clock.Set(1200);
        clock.Set(1201);
        Assert.Empty(announcements.unlockedAnnouncements);
        Assert.Equal(["1", "gone COINS_PACKS_DISCOUNT", "new COINS_PACKS_DISCOUNT", "1", "gone COINS_PACKS_DISCOUNT"], told);
        told.Clear();
        // The announcement is no longer unlocked, but activating it by its id still asks the
        // question. No leaves the list empty; yes opens the coins for "res2", so one entry remains
        // after both answers.
        foreach (string answer in (string[])["ui/ID_NO", "ui/ID_YES"])
        {
            announcements.ActivateAnnouncement("COINS_PACKS_DISCOUNT");
            stage.Run(1);
            stage.Click(answer);
            stage.Run(1);
        }
        Assert.Equal(["coins res2"], told);
    }

    private sealed class Discount : ICoinsPacksDiscountProvider
    {
        public event Action? OnDiscountActivated;

        public int activeDiscountBonus => 2;
        public int activeDiscountEndTime { get; set; }

        public void Activate(int end)
        {
            // Set before the event, since whoever hears of the activation reads the end time from
            // here.
            activeDiscountEndTime = end;
            OnDiscountActivated?.Invoke();
        }
    }

    private sealed record Coins(List<string> Told) : ICoinsController
    {
        /// <summary>
        /// Nobody is ever told of a deactivation here, so subscribers aren't kept.
        /// </summary>
        event Action ICoinsController.OnDeactivated
        {
            add { }
            remove { }
        }

        public bool Sells(string currencyId) => true;

        public void AddSale(string packId, int discountMultiplier, int saleEndTime) { }

        public void ClearSales() { }

        /// <summary>
        /// The only call that leaves a trace; the sales above are accepted and dropped.
        /// </summary>
        public void Activate(string currencyId) => Told.Add("coins " + currencyId);
    }

    private sealed class Texts : IInterpreter
    {
        public string Translate(string key) => key;
    }
}
