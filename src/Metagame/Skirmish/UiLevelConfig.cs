using System.Globalization;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleScene;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Metagame.Skirmish;

/// <summary>Sets up a battle: three heroes a side, the map, and whether the computer leads the enemy.</summary>
public sealed class UiLevelConfig : UiBase
{
    private const int TeamSize = 3;
    private const int SIMULATION_DEFAULT_COUNT = 100;
    private const string SpellBookUnit = "SPELL_BOOK_UNIT";

    /// <summary>Marks a player's hero that the computer leads.</summary>
    private const string LedByComputer = ":PVP";

    private static readonly LevelConfig first = new()
    {
        levelName = "sleeping_giant",
        player = ["ZAFIRA", "BORRAK", "VELL"],
        enemy = ["BANDIT", "MERCENARY", "RIVER_PIRATE"],
    };

    [ThreadStatic]
    private static LevelConfig? lastSetUp;

    private readonly string[] _unitIds = [.. Enumerable.Repeat("", 2 * TeamSize)];
    private readonly List<HeroCard> createdButtons = [];
    private int buttonIndex;
    private bool hasChosen;

    /// <summary>The set-up of the battle that is running or being prepared.</summary>
    public static LevelConfig config
    {
        get => RunningLevel.config ?? first;
        set => RunningLevel.config = value;
    }

    /// <summary>What the player has chosen last. The next set-up begins with it, also when he has fought a scenario in between.</summary>
    public static LevelConfig setUp
    {
        get => lastSetUp ?? first;
        set => config = lastSetUp = value;
    }

    public required SceneManager scene { get; init; }
    public required TextField _filterText { get; init; }
    public required Toggle _deleteUnit { get; init; }
    public required Toggle _disableAI { get; init; }
    public required Transform unitRoot { get; init; }

    /// <summary>Says that the search finds nobody.</summary>
    public required SceneObject nobody { get; init; }
    public required Button _start { get; init; }

    /// <summary>Off for good: nothing is kept that could be loaded.</summary>
    public required Button _load { get; init; }
    public required Button _mainMenu { get; init; }
    public required Button _simulate { get; init; }
    public required TextField _simulateCount { get; init; }

    /// <summary>The player's team, then the enemy's.</summary>
    public required IReadOnlyList<HeroCard> _unitViews { get; init; }

    /// <summary>The place that the next chosen hero takes.</summary>
    public int ActiveUnitIndex { get; private set; }

    /// <summary>Lists the fighters whom the search finds.</summary>
    public void Init()
    {
        buttonIndex = 0;
        foreach (HeroPropertiesSrc hero in GameService.HeroManager.heroes)
            if (hero.id != SpellBookUnit && Matches(hero))
            {
                HeroCard card = GetButton();
                card.Show(hero, isChosen: false);
                card.clicked = () => OnTemplateUnitClick(hero.id);
            }
        for (int i = buttonIndex; i < createdButtons.Count; i++)
            createdButtons[i].sceneObject.active = false;
        nobody.active = buttonIndex == 0;
        Apply();
    }

    public void Apply()
    {
        UpdateView();
        setUp = setUp with { player = _unitIds[..TeamSize], enemy = _unitIds[TeamSize..] };
        _start.interactable = _simulate.interactable = HasUnits(config.player) && HasUnits(config.enemy);
    }

    public void UpdateView()
    {
        for (int i = 0; i < _unitIds.Length; i++)
            UpdateUnitView(i);
    }

    public void UpdateUnitView(int slot) => _unitViews[slot].Show(Find(_unitIds[slot]), isChosen: slot == ActiveUnitIndex);

    public void OnUnitSelect(int slot)
    {
        ActiveUnitIndex = slot;
        if (_deleteUnit.isOn)
            OnDeleteUnit();
        else
            Apply();
    }

    public void OnDeleteUnit()
    {
        _unitIds[ActiveUnitIndex] = "";
        Apply();
    }

    public void OnTemplateUnitClick(string heroId)
    {
        _unitIds[ActiveUnitIndex] = heroId;
        ActiveUnitIndex = (ActiveUnitIndex + 1) % _unitIds.Length;
        Apply();
    }

    public void OnMapSelected(string mapId) => setUp = setUp with { levelName = mapId };

    /// <summary>Starts the battle. The window stays visible until the battle is loaded, and ignores further input.</summary>
    public void OnStart()
    {
        if (hasChosen)
            return;
        hasChosen = true;
        Get<CanvasGroup>().interactable = false;
        scene.StartRoutine(StartBattle(config));
    }

    public void MainMenuEventTap()
    {
        if (hasChosen)
            return;
        hasChosen = true;
        Close();
        SceneManager.LeaveBattle();
    }

    /// <summary>Bots play both sides, many times, while the player waits in the menu.</summary>
    public void StartSimulation(LevelConfig config, string count)
    {
        int matches = int.TryParse(count, CultureInfo.InvariantCulture, out int wanted) && wanted > 0 ? wanted : SIMULATION_DEFAULT_COUNT;
        LevelConfig level = config with
        {
            player = [.. config.player.Where(IsFilled).Select(AsBot)],
            enemy = [.. config.enemy.Where(IsFilled).Select(AsBot)],
        };
        // Leaving the battle also opens the menu, but is ignored here because that switch has already begun.
        GameFlow.Instance?.StartMainMenu(() => GameFlow.Instance.lasting.Get<UiMainMenu>()?.StartSimulation(new(level, matches)));
        MainMenuEventTap();
    }

    protected override void Created()
    {
        Fill(setUp.player, from: 0);
        Fill(setUp.enemy, from: TeamSize);
        _disableAI.isOn = setUp.disableAI;
        _disableAI.changed = isOn => setUp = setUp with { disableAI = isOn };
        for (int i = 0; i < _unitViews.Count; i++)
        {
            int slot = i;
            _unitViews[i].clicked = () => OnUnitSelect(slot);
        }
        _start.clicked = OnStart;
        _load.interactable = false;
        _mainMenu.clicked = MainMenuEventTap;
        _simulate.clicked = () => StartSimulation(config, _simulateCount.text);
        _filterText.changed = _ => Init();
    }

    protected override void Frame()
    {
        if (world.input.keys.WentUp(Key.Escape) && !UIManager.main.tookBackKey)
            MainMenuEventTap();
    }

    private IEnumerator StartBattle(LevelConfig config)
    {
        yield return null;
        LevelConfig level = config with
        {
            player = [.. config.player.Where(IsFilled)],
            enemy = [.. config.enemy.Where(IsFilled).Select(AsBot)],
        };
        yield return new Guarded(scene.Open(level), fault => GameFlow.Instance?.GiveUp(level.levelName, fault));
        // The camera turns to the battlefield only after its first frame, so the window closes one frame later.
        yield return null;
        if (!isDestroyed)
            Close();
    }

    /// <summary>Marks a hero without behaviour for the computer, so that a bot can play him.</summary>
    private static string AsBot(string id) => Find(id) is { aiScheme.Length: 0 } ? id + LedByComputer : id;

    private static HeroPropertiesSrc? Find(string id) => id.Length == 0 ? null : GameService.HeroManager.GetById(id);

    private static bool IsFilled(string id) => id.Length > 0;

    private static bool HasUnits(IReadOnlyList<string> team) => team.Any(IsFilled);

    private void Fill(IReadOnlyList<string> team, int from)
    {
        for (int i = 0; i < Math.Min(team.Count, TeamSize); i++)
            _unitIds[from + i] = Find(team[i])?.id ?? "";
    }

    private bool Matches(HeroPropertiesSrc hero) =>
        hero.id.Contains(_filterText.text, StringComparison.OrdinalIgnoreCase)
        || HeroCard.Name(hero).Contains(_filterText.text, StringComparison.OrdinalIgnoreCase);

    private HeroCard GetButton()
    {
        if (buttonIndex == createdButtons.Count)
            createdButtons.Add(HeroCard.Build(unitRoot));
        HeroCard card = createdButtons[buttonIndex++];
        card.sceneObject.active = true;
        return card;
    }
}
