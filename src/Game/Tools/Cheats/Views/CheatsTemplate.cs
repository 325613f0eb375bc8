/*
 * Builds the whole developers' panel in code: the button, the menu, and a window for each area,
 * all under one stretched object. Every window is made in the same order: MakeWindow gives the
 * frame, the content is laid out, the view is added to the window's top object, and buttons are
 * tied to the view's methods. Finish then adds the way to close it. Areas with entries that are
 * known only at run time share BuildList, while the others have their lines written out here.
 * AddSay and AddSign make the buttons that these builders use.
 */
using Viruzurive.Metagame.BattleSetup.Preparation;

namespace Viruzurive.Game.Tools.Cheats.Views;

/// <summary>Builds the developers' button, its menu, and a window for each area.</summary>
internal sealed class CheatsTemplate : ViewTemplate<CheatsView>
{
    public const string Path = "Metagame/UI/Cheats";

    /// <summary>
    /// Wide suits windows with a grid of entries, Narrow those with single lines. High is given to
    /// windows whose content scrolls; the others pass no height.
    /// </summary>
    private const float Wide = 880,
        High = 600,
        Narrow = 560;
    /// <summary>
    /// These words do three jobs: icon name, title, and the argument that CheatsModel compares in
    /// its switches. A changed word has to be changed there too.
    /// </summary>
    private static readonly string[] elements = ["fire", "water", "air", "earth"];

    public override string path => Path;

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("Cheats", parent, rectangle: true);
        top.rectangle.Stretch();
        // The menu is built before the button, because the button needs menu.Open as its action.
        CheatsMenu menu = BuildMenu(top.transform);
        Button button = top.transform.AddIconButton("button/square", "build", menu.Open, "Open cheats");
        button.rectangle.Pin(new(0, 1), new(288, -10), new(40));
        top.Add(new CheatsView { button = button, cheatsMenu = menu });
        return top;
    }

    private static CheatsMenu BuildMenu(Transform parent)
    {
        KitWindow window = MakeWindow(parent, "Cheats", Wide);
        // Four tiles of 190 with three gaps of 10 take 790, and a fifth wouldn't fit into 880. The
        // fourteen areas therefore need four rows: 4 * 68 - 10 = 262, each row being 58 plus a
        // gap, without a gap after the last. More than sixteen areas would need a greater height.
        Grid areas = window.content.AddGrid(new(190, 58), 10, "Areas").Taking(height: 4 * 68 - 10);
        areas.alignment = new(.5f);
        Row others = window.AddButtons();
        // The area windows are built inside this initializer and get the same parent as the menu's
        // window, so they are its siblings and not its children.
        CheatsMenu menu = window.top.Add(
            new CheatsMenu
            {
                animatedPart = window.animatedPart,
                currenciesView = BuildCurrencies(parent),
                elementsView = BuildElements(parent),
                spellsView = BuildSpells(parent),
                battleView = BuildBattle(parent),
                lootboxesView = BuildList(parent, "Chests", new(245, 56), static (part, list) =>
                    new LootboxesCheatView { animatedPart = part, list = list }
                ),
                buildingsView = BuildList(parent, "Houses", new(182, 56), static (part, list) =>
                    new BuildingsCheatsView { animatedPart = part, list = list }
                ),
                heroesView = BuildHeroes(parent),
                provincesView = BuildList(parent, "Provinces", new(182, 62), static (part, list) =>
                    new ProvincesCheatView { animatedPart = part, list = list }
                ),
                inventoriesView = BuildList(parent, "Things", new(245, 78), static (part, list) =>
                    new InventoriesCheatView { animatedPart = part, list = list }
                ),
                armiesView = BuildList(parent, "Armies", new(245, 124), static (part, list) =>
                    new ArmiesCheatView { animatedPart = part, list = list }
                ),
                tutorialView = BuildList(parent, "Lessons", new(245, 56), static (part, list) =>
                    new TutorialCheatView { animatedPart = part, list = list }
                ),
                timeView = BuildTime(parent),
                rateMeView = BuildRateMe(parent),
                heroSkinView = BuildList(parent, "Coats", new(245, 72), static (part, list) =>
                    new HeroSkinCheatView { animatedPart = part, list = list }
                ),
            }
        );
        // The close button and the tiles can only be added now, as their actions are methods of
        // the menu and of its views.
        window.AddClose(menu.Close);
        // One line for each tile: icon, title and action. Heroes is the one that goes through the
        // menu instead of opening its view, because the hero's values must be fetched first. A new
        // area needs a line here besides its property in CheatsMenu.
        foreach (
            (string icon, string title, Action open) in ((string, string, Action)[])
                [
                    ("gold", "Money", menu.currenciesView.Open),
                    ("elements", "Elements", menu.elementsView.Open),
                    ("spellbook", "Spells", menu.spellsView.Open),
                    ("attack", "Battles", menu.battleView.Open),
                    ("hero", "Heroes", menu.OnHeroesButtonClicked),
                    ("flag", "Armies", menu.armiesView.Open),
                    ("bag", "Things", menu.inventoriesView.Open),
                    ("gift", "Chests", menu.lootboxesView.Open),
                    ("build", "Houses", menu.buildingsView.Open),
                    ("map", "Provinces", menu.provincesView.Open),
                    ("question", "Lessons", menu.tutorialView.Open),
                    ("hourglass", "Time", menu.timeView.Open),
                    ("cup", "Rating", menu.rateMeView.Open),
                    ("mail", "Coats", menu.heroSkinView.Open),
                ]
        )
            AddArea(areas.transform, icon, title, open);
        others.transform.AddSay("Duels: profile", menu.OnDuelProfileButtonClicked);
        // Can't be pressed, so its action is empty; the reason is attached to the button instead.
        Button network = others.transform.AddSay("Ad network", static () => { });
        (network.interactable, network.offReason) = (false, new("Ad network", "The one in use has no window for testers."));
        others.transform.AddSay("Begin anew", menu.OnClearProgressButtonClicked);
        others.transform.AddSay("... after lessons", menu.OnClearProgressExceptTutorialButtonClicked);
        return menu;
    }

    private static CurrenciesCheatView BuildCurrencies(Transform parent)
    {
        KitWindow window = MakeWindow(parent, "Money", Narrow, High);
        // Takes the height that the title and the buttons leave. The view gets the scrolled
        // content as its list, not the scroll area itself, so that entries move with it.
        CustomScrollRect list = window.content.AddList().Taking(share: 1);
        Row both = window.AddButtons();
        CurrenciesCheatView view = window.top.Add(new CurrenciesCheatView { animatedPart = window.animatedPart, list = list.content });
        both.transform.AddSay("Plenty of all", view.FillPurse);
        both.transform.AddSay("Spend all", view.EmptyPurse);
        return Finish(window, view);
    }

    private static ElementsCheatView BuildElements(Transform parent)
    {
        KitWindow window = MakeWindow(parent, "Elements", Narrow);
        ElementsCheatView view = window.top.Add(new ElementsCheatView { animatedPart = window.animatedPart });
        // Each pass has its own variable, so every button keeps the element of its line.
        foreach (string element in elements)
        {
            Transform line = AddLine(window, element, element);
            // The words are the same on all four lines, so the object is named after the element
            // too, as in "gathered fire". The 100 is text; the amount really added is Step in
            // CheatsModel.
            line.AddSay("+100 gathered", () => view.OnAddElementButtonClicked(element), "gathered " + element);
            line.AddSay("+100 spent", () => view.OnSpendElementButtonClicked(element), "spent " + element);
        }
        return Finish(window, view);
    }

    private static SpellsCheatView BuildSpells(Transform parent)
    {
        KitWindow window = MakeWindow(parent, "Spells", Narrow);
        SpellsCheatView view = window.top.Add(new SpellsCheatView { animatedPart = window.animatedPart });
        // The fifth line, "other", matches no element in UseSpellWith, so it raises the total of
        // spells alone. No element icon fits it, so it shows the one for all elements.
        foreach (string element in (string[])[.. elements, "other"])
            AddLine(window, element == "other" ? "elements" : element, element)
                .AddSay("+100 cast", () => view.OnUseSpellButtonClicked(element), "cast " + element);
        return Finish(window, view);
    }

    private static BattleCheatView BuildBattle(Transform parent)
    {
        // Wider than the other windows of lines, 670 instead of 560, to leave room for three
        // buttons beside the title.
        KitWindow window = MakeWindow(parent, "Battles", Narrow + 110);
        BattleCheatView view = window.top.Add(new BattleCheatView { animatedPart = window.animatedPart });
        AddAmounts("skull", "fallen enemies", [1, 10, 100], view.OnAddKilledHeroesButtonClicked);
        AddAmounts("attack", "damage", [100, 1000, 10000], view.OnCauseDamageButtonClicked);
        AddAmounts("health", "health given back", [100, 1000, 10000], view.OnHealAllyButtonClicked);
        return Finish(window, view);

        // Adds a line with one button for each amount. The amount is both shown and passed on, so
        // here text and effect can't drift apart. The title goes into the button's name, as in
        // "damage 100", because 100 occurs on all three lines.
        void AddAmounts(string icon, string title, int[] amounts, Action<int> add)
        {
            Transform line = AddLine(window, icon, title);
            foreach (int amount in amounts)
                line.AddSay(FormattableString.Invariant($"+{amount}"), () => add(amount), FormattableString.Invariant($"{title} {amount}"));
        }
    }

    private static HeroesCheatView BuildHeroes(Transform parent)
    {
        KitWindow window = MakeWindow(parent, "Heroes", Narrow);
        Row who = window.content.AddRow(14, "Who").Taking(height: 84);
        Button previous = who.transform.AddSign("back", "Previous");
        var avatar = who.transform.AddDefender("Face", hasTitle: false, "portrait/ours/team");
        Column names = who.transform.AddColumn(2, "Names").Taking(width: 220, height: 60);
        Label name = names.transform.AddText(TextStyles.Heading),
            level = names.transform.AddText(TextStyles.Body);
        Button next = who.transform.AddSign("forward", "Next");
        // Declared before it is built, because the lines made inside the initializer hold actions
        // that use it. Those actions read the variable when a button is pressed, and by then it is
        // set.
        HeroesCheatView? view = null;
        // The calls to AddStat run in the order written, and each adds its line to the window as
        // it runs. Moving a property here moves its line on the screen.
        view = window.top.Add(
            new HeroesCheatView
            {
                animatedPart = window.animatedPart,
                heroName = name,
                avatar = avatar,
                heroLevel = level,
                luckValue = AddStat("luck", static up => new UpgradeHeroLuckCheat(up)),
                mightValue = AddStat("might", static up => new UpgradeHeroMightCheat(up)),
                intelligenceValue = AddStat("intelligence", static up => new UpgradeHeroIntelligenceCheat(up)),
                regenerationValue = AddStat("regeneration", static up => new UpgradeHeroRegenerationCheat(up)),
                vitalityValue = AddStat("vitality", static up => new UpgradeHeroVitalityCheat(up)),
                agileValue = AddStat("dexterity", static up => new UpgradeHeroDexterityCheat(up)),
                experienceValue = AddStat("experience", static up => new UpgradeHeroExperienceCheat(up)),
            }
        );
        (previous.clicked, next.clicked) = (view.OnPreviousHeroButtonClicked, view.OnNextHeroButtonClicked);
        window.AddButtons().transform.AddSay("+50 experience for all", view.TeachEverybody);
        return Finish(window, view);

        // Builds the line for one value, with minus on the left and plus on the right, and returns
        // the label between them for the view to fill. Each press creates a new cheat, with false
        // for down and true for up.
        Label AddStat(string stat, Func<bool, IAppliedHeroCheat> create)
        {
            Transform line = AddLine(window, stat, stat, height: 42);
            line.AddSign("minus", stat + " down").clicked = () => view!.Apply(create(false));
            Label value = line.AddText(TextStyles.RowTitle, align: new(.5f), name: stat).Taking(width: 60);
            line.AddSign("plus", stat + " up").clicked = () => view!.Apply(create(true));
            return value;
        }
    }

    private static TimeCheatsView BuildTime(Transform parent)
    {
        // In seconds, the unit that AddSeconds is given: a day is 86400 and the 30 days below are
        // 2592000, which fits into an int.
        const int Hour = 3600,
            Day = 24 * Hour;
        KitWindow window = MakeWindow(parent, "Time", Narrow);
        Label total = window.content.AddText(TextStyles.Body, align: new(.5f), wraps: true).Taking(height: 48);
        // Three steps of 140 with two gaps take 440 of the 560, and a fourth would not fit. The
        // nine steps thus fill three rows, with the gap after the last row taken off. A tenth step
        // needs a fourth row and a greater height.
        Grid steps = window.content.AddGrid(new(140, KitButtons.Height), 10, "Steps").Taking(height: 3 * (KitButtons.Height + 10) - 10);
        steps.alignment = new(.5f);
        TimeCheatsView view = window.top.Add(new TimeCheatsView { animatedPart = window.animatedPart, timeLabel = total });
        // These buttons call AddSeconds with their own amount, negative to go back. Apply is
        // called by the separate main button below.
        foreach (
            (string text, int seconds) in ((string, int)[])
                [
                    ("+1 minute", 60),
                    ("+10 minutes", 600),
                    ("+1 hour", Hour),
                    ("+8 hours", 8 * Hour),
                    ("+1 day", Day),
                    ("+1 week", 7 * Day),
                    ("+30 days", 30 * Day),
                    ("-1 hour", -Hour),
                    ("-1 day", -Day),
                ]
        )
            steps.transform.AddSay(text, () => view.AddSeconds(seconds));
        window.AddButtons().transform.AddSay("Move the clock", view.Apply, kind: ButtonKind.Main);
        return Finish(window, view);
    }

    private static RateMeCheatView BuildRateMe(Transform parent)
    {
        KitWindow window = MakeWindow(parent, "Rating", Narrow);
        window.content.AddText(TextStyles.Body, align: new(.5f), wraps: true).text =
            "Asks at once whether the player likes the game, or forgets that he was ever asked.";
        // Both buttons lead to the view, so it has to be added before them.
        RateMeCheatView view = window.top.Add(new RateMeCheatView { animatedPart = window.animatedPart });
        Row both = window.AddButtons();
        both.transform.AddSay("Ask now", view.OnShowRateMeButtonClick);
        both.transform.AddSay("Forget it", view.OnResetRateMeButtonClick);
        return Finish(window, view);
    }

    /// <summary>
    /// Makes a scrolling window of cards for any list view. The caller passes a function because
    /// the view's required properties can only be set once the window and its list exist. The entry
    /// size is that of one card; the cards themselves are added later, by id.
    /// </summary>
    private static T BuildList<T>(Transform parent, string title, Vector2 entry, Func<CanvasGroup, Transform, T> make)
        where T : CheatListView
    {
        KitWindow window = MakeWindow(parent, title, Wide, High);
        CustomScrollRect list = window.content.AddCardList(entry).Taking(share: 1);
        return Finish(window, window.top.Add(make(window.animatedPart, list.content)));
    }

    /// <summary>
    /// Puts "Cheats: " before the object's name, while the title on the screen is the bare word.
    /// The height is passed on as null where none is given.
    /// </summary>
    private static KitWindow MakeWindow(Transform parent, string title, float width, float? height = null)
    {
        KitWindow window = new("Cheats: " + title, parent, width, height);
        window.AddTitle().text = title;
        return window;
    }

    /// <summary>
    /// Comes last because the close action belongs to the view. It returns the view with its own
    /// type, so a builder can end with this call.
    /// </summary>
    private static T Finish<T>(KitWindow window, T view)
        where T : CheatPanel
    {
        window.AddClose(view.Close);
        return view;
    }

    /// <summary>
    /// Makes one tile of the menu. The surface serves as the button's image, so the whole tile can
    /// be pressed and not just its text.
    /// </summary>
    private static void AddArea(Transform areas, string icon, string title, Action open)
    {
        Image face = areas.AddSurface("window/panel", title);
        face.sceneObject.Add(
            new Row
            {
                margins = new(14, 6),
                gap = 10,
                alignment = new(0, .5f),
                fillsAcross = false,
            }
        );
        face.transform.AddIcon(icon);
        face.transform.AddText(TextStyles.RowTitle).Taking(share: 1).text = title;
        face.sceneObject.Add(new Button { image = face, clicked = open }).ShowChosen(false);
    }

    /// <summary>
    /// Adds a line with a small icon and a title that takes the spare width, which pushes whatever
    /// the caller adds next to the right edge. The caller gets the line's transform for that
    /// purpose.
    /// </summary>
    private static Transform AddLine(KitWindow window, string icon, string title, float height = 58)
    {
        Row line = window.content.AddListRow(height, title);
        line.transform.AddIcon(icon, "/small");
        line.transform.AddText(TextStyles.RowTitle).Taking(share: 1).text = title;
        return line.transform;
    }
}

/// <summary>
/// Extensions for the panel's two kinds of button. AddSay takes its action at once; AddSign takes
/// none, as the hero window makes its signs before the view they act on.
/// </summary>
internal static class CheatWords
{
    /// <summary>Adds a button with text that isn't translated.</summary>
    public static Button AddSay(
        this Transform parent,
        string words,
        Action clicked,
        string? name = null,
        ButtonKind kind = ButtonKind.Second
    )
    {
        // The words serve as the object's name unless another is given, which is useful where
        // several buttons say the same.
        Button button = parent.AddButton(kind, clicked: clicked, name: name ?? words);
        button.Label().text = words;
        return button;
    }

    /// <summary>Adds a small button with an icon.</summary>
    public static Button AddSign(this Transform parent, string icon, string name)
    {
        // The sign is 40 by 36 with an icon of 20 pinned to its middle. It does nothing until the
        // caller sets clicked.
        Image face = parent.AddSurface("window/panel", name).Taking(width: 40, height: 36);
        face.transform.AddIcon(icon, "/small").rectangle.Pin(new(.5f), Vector2.Zero, new(20));
        Button button = face.sceneObject.Add(new Button { image = face });
        button.ShowChosen(false);
        return button;
    }
}
