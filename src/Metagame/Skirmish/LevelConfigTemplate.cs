/*
 * Builds the screen on which both teams and the map of a battle are set up, and returns its
 * UiLevelConfig, on which the caller still has to run Init. Build creates the window's rows from
 * top to bottom, with AddTeam for the hero places and AddMapChoice for the map, and then the
 * UiLevelConfig that receives the controls. The sizes are fixed and fit one another, so a new card
 * size or gap has to be checked against the window's width of 780.
 */
using Viruzurive.BattleScene;

namespace Viruzurive.Metagame.Skirmish;

internal static class LevelConfigTemplate
{
    private const float Gap = 8;

    /// <summary>The gap between cards, with which six heroes fill a line.</summary>
    private const float WideGap = 14;

    /// <summary>The maps, in the order in which they are offered.</summary>
    internal static readonly string[] Maps =
    [
        "judgement_oak",
        "meadow_ford",
        "old_front",
        "post_field",
        "two_thrones",
        "kitchen_door",
        "nine_ricks",
        "ankle_deep",
        "last_oasis",
        "sleeping_giant",
        "fresh_horses",
        "sunflowers",
        "dry_harbour",
        "long_table",
        "half_past_noon",
        "the_mint",
        "the_whale",
        "broken_ice",
        "mammoth_gate",
        "knitted_bridge",
        "wool_road",
        "choir_rock",
        "long_night",
        "thaw",
        "wrong_star",
        "clean_axe",
        "copper_top",
        "forge_mouth",
        "ash_crown",
        "the_doormat",
        "blank_stones",
        "parade_ground",
        "oven_door",
        "good_year",
        "sanatorium",
        "second_prize",
        "both_flags",
    ];

    public static UiLevelConfig Build(Transform canvas, SceneManager scene) =>
        Assembly
            .Run(() =>
            {
                SceneObject top = new("LevelConfig", canvas, rectangle: true);
                top.rectangle.Stretch();
                top.Add<CanvasGroup>();
                top.transform.AddTown();
                KitWindow window = new("Setup", top.transform, width: 780, height: 660);
                window.AddTitle("ui/level_title");
                Row teams = window.content.AddRow(24, "Teams");
                teams.rectangle.sizeDelta = new(100, HeroCard.Height + 30);
                // Places 0 to 2 are the player's and 3 to 5 the enemy's; the screen gets them as
                // one array in that order.
                HeroCard[] places = [.. AddTeam(teams, "ui/level_player"), .. AddTeam(teams, "ui/level_enemy")];
                Row search = window.content.AddRow(name: "Search");
                search.rectangle.sizeDelta = new(100, 40);
                TextField filter = search.transform.AddTextField(limit: 24, hintKey: "ui/level_filter").Taking(share: 1);
                Toggle delete = search.transform.AddCheck(TextStyles.Label, "ui/level_delete");
                CustomScrollRect list = window.content.AddList().Taking(share: 1);
                // Six cards of 96 with five gaps of 14 come to 646 across.
                Grid heroes = list.content.AddGrid(new(HeroCard.Width, HeroCard.Height), WideGap, "Heroes");
                (heroes.growsHigh, heroes.gapBetweenLines) = (true, Gap);
                Label nobody = list.content.AddText(TextStyles.Label, "ui/level_nobody", new(.5f));
                Row options = window.content.AddRow(name: "Options");
                options.rectangle.sizeDelta = new(100, 40);
                // Null until the controls exist; the map arrows capture the variable and read it
                // when pressed, by which time it is filled.
                UiLevelConfig? screen = null;
                AddMapChoice(options, map => screen!.OnMapSelected(map));
                // This empty row takes the spare width and so pushes the check to the right end.
                options.transform.AddRow(name: "Gap").Taking(share: 1);
                Toggle noComputer = options.transform.AddCheck(TextStyles.Label, "ui/level_no_computer");
                Row buttons = window.AddButtons();
                Button back = buttons.transform.AddButton(ButtonKind.Second, "ui/level_back");
                buttons.transform.AddRow(name: "Gap").Taking(share: 1);
                Button simulate = buttons.transform.AddButton(ButtonKind.Second, "ui/level_simulate");
                TextField count = buttons.transform.AddTextField(limit: 4).Taking(width: 70);
                count.text = "100";
                // Takes the same share as the gap before it, so the simulate button and its count
                // have equal space on both sides.
                buttons.transform.AddRow(name: "Gap").Taking(share: 1);
                Button load = buttons.transform.AddButton(ButtonKind.Second, "ui/level_load");
                Button start = buttons.transform.AddButton(ButtonKind.Main, "ui/level_start");
                screen = top.Add(
                    new UiLevelConfig
                    {
                        scene = scene,
                        _filterText = filter,
                        _deleteUnit = delete,
                        _disableAI = noComputer,
                        unitRoot = heroes.transform,
                        nobody = nobody.sceneObject,
                        _start = start,
                        _load = load,
                        _mainMenu = back,
                        _simulate = simulate,
                        _simulateCount = count,
                        _unitViews = places,
                    }
                );
                return top;
            })
            .Get<UiLevelConfig>();

    private static HeroCard[] AddTeam(Row teams, string key)
    {
        Column team = teams.transform.AddColumn(4, key);
        // Three cards and two gaps make a width of 304; the title of 22, the gap of 4 and the
        // cards of 104 make the height of 130.
        team.Taking(width: 3 * HeroCard.Width + 2 * Gap, height: HeroCard.Height + 26);
        team.transform.AddText(TextStyles.Label, key, new(.5f)).Taking(height: 22);
        Row places = team.transform.AddRow(Gap);
        places.rectangle.sizeDelta = new(100, HeroCard.Height);
        return [.. Enumerable.Range(0, 3).Select(_ => HeroCard.Build(places.transform))];
    }

    /// <summary>The maps' names, through which two arrows lead in a ring.</summary>
    private static void AddMapChoice(Row row, Action<string> changed)
    {
        // IndexOf gives -1 for a name that is not in the list, and Max turns that into the first
        // map.
        int chosen = Math.Max(0, Array.IndexOf(Maps, UiLevelConfig.setUp.levelName));
        // The left arrow is made before the label, so Step captures this variable and finds the
        // label in it when pressed.
        Label? name = null;
        row.transform.AddIconButton("button/left", clicked: () => Step(-1), name: "Previous map");
        name = row.transform.AddText(TextStyles.RowTitle, "map/" + Maps[chosen], new(.5f)).Taking(width: 230);
        row.transform.AddIconButton("button/right", clicked: () => Step(1), name: "Next map");

        void Step(int by)
        {
            // Adding the length keeps the sum from going negative: with 37 maps, a step back from
            // 0 gives (0 - 1 + 37) % 37 = 36, the last map, and a step on from 36 gives 0.
            chosen = (chosen + by + Maps.Length) % Maps.Length;
            // The label needs the name as a text key with "map/" before it, while the listener
            // gets the bare name.
            name!.Get<LocalizedText>().key = "map/" + Maps[chosen];
            changed(Maps[chosen]);
        }
    }
}
