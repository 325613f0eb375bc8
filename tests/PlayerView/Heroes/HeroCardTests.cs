/*
 * Tries the hero cards, large and small, and the level-up window the way a player handles them,
 * and checks that their texts fit. A SampleRoster on a WindowStage supplies heroes, health and
 * services; a test shows a hero through IHeroInfoDisplay and then fetches the views from those
 * services. One test uses a whole GameStage instead. Windows move, so the stage has to Run before
 * their final state is read; where two calls follow each other without it, the interrupted
 * movement is what is being tested.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleScene;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Input;
using Viruzurive.Gallery;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Heroes.LevelUp;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.PlayerView.Heroes;

public sealed class HeroCardTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case and disposes of it afterwards, so each case has its
    /// own texts. Where the language matters, it is set before the stage is made.
    /// </summary>
    private readonly GameTexts texts = new();

    public void Dispose() => texts.Dispose();

    [Theory]
    [InlineData("en", 1280, 720)]
    [InlineData("ru", 1024, 768)]
    public void Every_hero_fits_on_his_cards(string language, int width, int height)
    {
        // Set before the stage and the cards are made, so that they are built with the right
        // words. The two cases differ in the shape of the window as well, 16:9 and 4:3.
        texts.language = language;
        using WindowStage game = new(width, height);
        SampleRoster roster = new(game.Stage, game.Manager.transform);
        IHeroInfoDisplay cards = roster.MakeCards();
        List<string> faults = [];
        foreach (IHero hero in roster.Heroes.userHeroes)
        {
            // Level 25 rather than the starting one, so that the cards have larger numbers to
            // hold.
            roster.Raise(hero.id, 25);
            cards.ShowFullInfo(new(hero, roster.Health, true, false, true, false, true, true));
            Look<HeroFullInfoView>(hero.id);
            cards.ShowShortInfo(new(hero, roster.Health, true, false, true, Alignment.Center, false, true, true));
            Look<HeroShortInfoView>(hero.id);
        }
        // Checked after the last hero, so that one run lists all the texts that don't fit.
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        void Look<T>(string hero)
            where T : Widget
        {
            // The new texts need a moment to be laid out before they can be measured. T picks the
            // card that was just shown, which is why each is looked at before the other is opened.
            game.Run(.1f);
            Widget card = roster.services.Require<T>();
            faults.AddRange(TextFaults.In(card.sceneObject).Select(fault => $"{hero}: {fault}"));
        }
    }

    [Fact]
    public void Both_cards_show_how_a_hero_recovers()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Run(.5f);
        IHeroInfoDisplay cards = game.Services.Require<IHeroInfoDisplay>();
        IHeroesHealthProvider health = game.Services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        IHero wren = game.Services.Require<IHeroesRepository>().GetHeroBy("WREN")!;
        // The health is lowered before the card opens, so the first text it shows must already be
        // 5. It is done again for the small card, because Look leaves the hero healed.
        Hurt();
        cards.ShowFullInfo(new(wren, health, showInventoryInfo: true));
        game.Run(.5f);
        Look(game.Services.Require<HeroFullInfoView>().healthPoints);
        Hurt();
        cards.ShowShortInfo(new(wren, health, true, false, false, Alignment.Center, false, false, false));
        game.Run(.5f);
        Look(game.Services.Require<HeroShortInfoView>().healthPoints);

        void Hurt() => game.Services.Require<IWarmodeStorage>().SetHeroHealth("WREN", 5);

        void Look(Label points)
        {
            Assert.Equal("5", points.text);
            // No time passes between the healing and the next assertion, so the open card must
            // change its number at once and not wait for a later frame.
            health.HealHero("WREN");
            Assert.Equal($"{health.GetHeroMaxHealth("WREN")}", points.text);
        }
    }

    [Fact]
    public void A_player_looks_at_a_hero_from_all_sides()
    {
        using WindowStage game = new();
        SampleRoster roster = new(game.Stage, game.Manager.transform);
        IHeroInfoDisplay cards = roster.MakeCards();
        int watched = 0;
        // Together with the number of unwatched heroes this shows that a hero is marked as seen
        // once. The count falls from 3 to 2 at the first look, and showing her again at the end
        // must change neither number.
        cards.OnHeroInfoWatched += () => watched++;
        Assert.Equal(3, roster.Heroes.unwatchedHeroesTotal);
        IHero wren = roster.Raise("WREN", 6);
        cards.ShowFullInfo(new(wren, roster.Health, true, false, false, false, false, false));
        game.Run(.5f);
        HeroFullInfoView full = roster.services.Require<HeroFullInfoView>();
        Assert.Equal((State.Opened, "WREN", false), (full.state, full.activeHeroId, full.skinsButton.active));
        TooltipWidget tooltip = game.Make<TooltipWidget>("Metagame/UI/Tooltip");
        // The pointer has to rest on the kindred's bonus for a while before the tooltip has its
        // text, hence the run of a full second.
        game.Stage.Move(WindowStage.Middle(full.kindredBonus));
        game.Run(1);
        Assert.Contains(Localization.Loc(wren.heroKindred!.descriptionId), tooltip.tooltip.text, StringComparison.Ordinal);
        game.Click("default/ID_HERO_LESS");
        game.Run(.5f);
        HeroShortInfoView small = roster.services.Require<HeroShortInfoView>();
        Assert.Equal((State.Closed, State.Opened), (full.state, small.state));
        // Even an element without any points keeps its place on the small card and shows 0.
        Assert.All([small.airPoints, small.earthPoints, small.firePoints, small.waterPoints], element =>
            Assert.True(element.sceneObject.activeInHierarchy && element.text == "0")
        );
        game.Click("default/ID_HERO_MORE");
        game.Run(.5f);
        Assert.Equal((State.Opened, State.Closed), (full.state, small.state));
        // The same hero again, after going to the small card and back: none of these steps may
        // count as another first look.
        cards.ShowFullInfo(new(wren, roster.Health, true, false, false, false, false, false));
        Assert.Equal((1, 2), (watched, roster.Heroes.unwatchedHeroesTotal));
    }

    /// <summary>The mark invites to a click, and what it opens stays below the pointer: a second click mustn't take the thing off.</summary>
    [Fact]
    public void Whoever_clicks_twice_on_a_things_mark_still_wears_it()
    {
        using WindowStage game = new();
        SampleRoster roster = new(game.Stage, game.Manager.transform);
        IHero wren = roster.Raise("WREN", 11);
        // Without something worn the slot would have nothing to take off, and the test would prove
        // nothing.
        roster.Dress(wren);
        roster.MakeCards().ShowFullInfo(new(wren, roster.Health, true, false, false, false, false, false));
        game.Run(.5f);
        InventorySlotPanel worn = roster.services.Require<HeroFullInfoView>().inventoriesSlots[0];
        (int asked, int removed) = (0, 0);
        worn.OnShowInfo += _ => asked++;
        worn.OnClearSlot += _ => removed++;
        // Measured once, before the first click, so that both clicks hit the same point even
        // though something lies over it by the second.
        Vector2 mark = WindowStage.Middle(worn.availableIcon);
        for (int i = 0; i < 2; i++)
        {
            game.Stage.Click(mark);
            game.Run(1);
        }
        // The first click asks for the description; the second must reach neither the mark nor the
        // slot beneath. Two requests or one removal would mean that it went through.
        Assert.Equal((1, 0), (asked, removed));
    }

    [Fact]
    public void A_place_says_what_belongs_there_and_what_one_has_of_that()
    {
        // The expected hints below are written out in English.
        texts.language = "en";
        using WindowStage game = new();
        SampleRoster roster = new(game.Stage, game.Manager.transform);
        IInterpreter interpreter = roster.services.Require<IInterpreter>();
        IInventoryRepository things = roster.services.Require<IInventoryRepository>();
        // The builder is used directly, without a card, because the hint is already complete in
        // the data that a card would be given.
        HeroFullInfo.Builder builder = new(
            interpreter,
            new HeroDescriptionCutter(""),
            new CommandDescriptionInterpreter(interpreter),
            things,
            roster.Heroes,
            roster.services.Require<HeroPropertiesHelper>(),
            roster.services.Require<IHeroesMaxLevelsProvider>(),
            roster.services.Require<IHeroKindredLevelsRepository>()
        )
        {
            allowInventoryInfo = true,
            letChangeInventory = true,
        };
        // One level below what the hammer needs, so the hint has a reason to name the limit.
        IHero wren = roster.Raise("WREN", 14);
        IInventory hammer = things.GetInventory("MINT_HAMMER")!; // from level 15
        // The slot is found by the hammer's type and not by a fixed number. First throws if she
        // has no place for such a thing.
        int slot = Enumerable.Range(0, wren.inventorySlotsTotal).First(i => wren.GetSlotTypeAt(i) == hammer.type);
        // The hint grows in steps: the kind of thing alone, then what the player owns of it with
        // its limits, then who wears it, and once she wears it herself, its name and bonuses in
        // place of the list.
        Assert.Equal("A weapon", Hint());
        things.IncreaseInventoryQuantity(hammer.id, 1);
        Assert.Equal($"A weapon\n\nYou have:\n{interpreter.Translate(hammer.nameId)}. {hammer.GetLimitsString()}", Hint());
        // The first letter is left out, so that the limit may stand at the beginning of a sentence
        // or within one.
        Assert.Contains("rom level 15", Hint());
        hammer.userId = "ANKHAR";
        Assert.EndsWith(": worn by Ankhar", Hint());
        wren.SetInventoryAt(slot, hammer);
        Assert.Equal($"A weapon\n\n{interpreter.Translate(hammer.nameId)}\n{hammer.TellBonuses()}", Hint());

        // Built anew at each call, so it reflects what the lines before have changed in the
        // repository or on the hero.
        string Hint() => builder.BuildFor(wren, roster.Health, false).slots[slot].hint;
    }

    /// <summary>The plate on which the hero's monument is named has only the room between his level and the picture's edge.</summary>
    [Theory]
    [InlineData("en")]
    [InlineData("ru")]
    public void Every_monument_fits_on_its_plate(string language)
    {
        texts.language = language;
        using WindowStage game = new();
        SampleRoster roster = new(game.Stage, game.Manager.transform);
        // A level of two digits takes more of the plate and leaves less room for the name.
        IHero wren = roster.Raise("WREN", 25);
        roster.MakeCards().ShowFullInfo(new(wren, roster.Health, true, false, false, false, false, false));
        game.Run(.5f);
        HeroLevelPanel plate = game.Stage.world.scenes.Find<HeroLevelPanel>()!;
        // Five peoples with five grades each make 25 names for every language.
        foreach (string people in (string[])["CHAMPIONS", "FEAT", "WISE", "NOMADS", "DAMNED"])
            for (int grade = 1; grade <= 5; grade++)
            {
                plate.FillWith(25, "", roster.services.Require<IInterpreter>().Translate($"city/ID_STATUE{people}_{grade}"));
                // The plate needs a moment to lay out the new name; read at once, the rectangles
                // could still be those of the name before.
                game.Run(.05f);
                // A label can hold its text and still stick out of its parent, so both are
                // checked. The right edges are turned into world coordinates first, since each
                // rectangle is measured in its own.
                RectTransform room = plate.monument.transform.parent!.sceneObject.rectangle,
                    text = plate.monument.rectangle;
                Assert.True(
                    plate.monument.fits && text.ToWorld(text.rect.Upper).X <= room.ToWorld(room.rect.Upper).X,
                    $"{plate.monument.text} leaves its plate."
                );
            }
    }

    /// <summary>The large card is still closing when it is wanted again.</summary>
    [Fact]
    public void Whoever_changes_quickly_between_the_cards_can_go_on_doing_so()
    {
        using WindowStage game = new();
        SampleRoster roster = new(game.Stage, game.Manager.transform);
        roster.MakeCards().ShowFullInfo(new(roster.Heroes.GetHeroBy("WREN")!, roster.Health, true, false, false, false, false, false));
        game.Run(.5f);
        HeroFullInfoView full = roster.services.Require<HeroFullInfoView>();
        full.LessButtonClicked();
        game.Run(1);
        HeroShortInfoView small = roster.services.Require<HeroShortInfoView>();
        small.OnMoreButtonClicked();
        game.Run(1);
        // Both handlers are called with no frame in between, so the large card is asked to open
        // while it is still on its way out. The later wish must win.
        full.LessButtonClicked();
        small.OnMoreButtonClicked();
        game.Run(1);
        Assert.Equal((State.Opened, State.Closed), (full.state, small.state));
        // One more change at the usual pace shows that the hurried one hasn't left the cards
        // stuck.
        full.LessButtonClicked();
        game.Run(1);
        Assert.Equal((State.Closed, State.Opened), (full.state, small.state));
    }

    /// <summary>The player holds and releases the next hero while the previous hero's card is still closing.</summary>
    [Fact]
    public void Nobodys_card_stays_once_all_are_let_go()
    {
        using WindowStage game = new();
        SampleRoster roster = new(game.Stage, game.Manager.transform);
        IHeroInfoDisplay cards = roster.MakeCards();
        Hold("WREN");
        game.Run(1);
        HeroShortInfoView card = roster.services.Require<HeroShortInfoView>();
        Assert.Equal(State.Opened, card.state);
        // Hiding, showing and hiding again happen without a frame in between, so the second hero
        // comes and goes while the first one's card is still closing. After a second of running,
        // no card may be left.
        cards.HideShortInfo();
        Hold("ALDOUS");
        cards.HideShortInfo();
        game.Run(1);
        Assert.Equal(State.Closed, card.state);

        // What the card covers can be clicked through it: the player may be on his way there.
        int clicks = 0;
        Button beneath = game.Manager.transform.AddButton(ButtonKind.Main, "ui/ID_OK");
        beneath.clicked = () => clicks++;
        // The first sibling is drawn first and so lies beneath the card. On top of it, the button
        // would get the click in any case.
        beneath.transform.SetAsFirstSibling();
        Hold("WREN");
        game.Run(1);
        // Moved only now, because the card has its place once it has been shown. The step
        // afterwards lets the new position take effect before the click.
        beneath.transform.position = new(card.place.worldMiddle, 0);
        game.Stage.Step();
        game.Stage.Click(card.place.worldMiddle);
        cards.HideShortInfo();
        // The click is made while the card is up, and it must reach the button. Nothing runs after
        // the hiding, so the card's state has to be Closed at once.
        Assert.Equal((1, State.Closed), (clicks, card.state));

        void Hold(string hero) =>
            cards.ShowShortInfo(
                new(roster.Heroes.GetHeroBy(hero)!, roster.Health, true, false, false, Alignment.Right, false, false, false)
            );
    }

    [Fact]
    public void Three_levels_are_taken_one_after_another_and_only_by_their_button()
    {
        using WindowStage game = new();
        SampleRoster roster = new(game.Stage, game.Manager.transform);
        IHero wren = roster.Heroes.GetHeroBy("WREN")!;
        // Enough experience for level 4 in one go, while she is still at level 1: the window must
        // come three times, for the levels 2, 3 and 4.
        wren.experience = wren.GetPointsForLevel(4);
        // A fixed seed keeps the choice of gifts the same from run to run.
        HeroesLevelUpController controller = roster.MakeLevelUp(seed: 5);
        int ended = 0;
        controller.OnHeroesUpgraded += () => ended++;
        // This sets off the whole chain. The controller opens the window for the next level by
        // itself after each gift, so the loop only waits and chooses.
        controller.ReturnToMetagame();
        for (int level = 2; level <= 4; level++)
        {
            game.Run(.6f);
            if (level == 3)
            {
                // A player may click before the cards have finished moving.
                roster.services.Require<HeroesLevelUpView>().OnFirstParameterClick();
                game.Run(.3f);
                game.Click("default/ID_TAKE_GIFT");
                game.Run(1.4f);
                continue;
            }
            game.Run(.6f);
            HeroesLevelUpView view = roster.services.Require<HeroesLevelUpView>();
            Assert.Equal((State.Opened, level.ToString()), (view.state, view.levelLabel.text));
            // Neither this nor the Escape key may get past the window. The level is still the old
            // one afterwards, because it rises only with the accepted gift.
            view.OnAcceptButtonClicked(); // nothing is chosen yet
            game.Stage.Press(Key.Escape);
            game.Run(.3f);
            Assert.Equal((State.Opened, level - 1), (view.state, wren.currentLevel));
            // The second choice replaces the first; until the button is pressed the player may
            // change his mind.
            view.OnFirstParameterClick();
            view.OnSecondParameterClick();
            game.Run(.3f);
            game.Click("default/ID_TAKE_GIFT");
            // If this second press were taken as an answer to the next window, a level would pass
            // without its choice, and the checks of the level in the next round or the number of
            // openings would be wrong.
            view.OnAcceptButtonClicked(); // a double click
            view.OnFirstParameterClick(); // too late: he has taken the other
            // Long enough for this window to close and the next one to open.
            game.Run(1.4f);
        }
        game.Run(.5f);
        Assert.Equal(3, game.Heard.Count(static heard => heard == "HeroLevelUpDialog opened"));
        // The event comes once for all three levels, not once for each, and the window is closed
        // at the end.
        Assert.Equal((4, 1, false), (wren.currentLevel, ended, roster.services.Require<HeroesLevelUpView>().state != State.Closed));
    }
}
