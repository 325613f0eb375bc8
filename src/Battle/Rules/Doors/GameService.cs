/*
 * Builds the managers that the battle rules use and makes them reachable through static
 * properties. Start makes an instance current for the calling thread and fills its fields; the
 * static properties then go through Current to that instance and through Held to the manager.
 * Release clears the thread's current instance, except in editor mode. Another thread can adopt a
 * started instance by setting Get, whereas calling Start there would build its managers anew.
 */
using Viruzurive.Battle.Ai.Config;
using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Casting;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Logging;

namespace Viruzurive.Battle.Rules.Doors;

/// <summary>
/// The managers of the rules. Each thread reaches its own current instance; simulations may share one, since nothing here changes
/// once it has started.
/// </summary>
public sealed class GameService(BattleContent content, IBattleGameConfig gameConfig) : ObjectUnderProfiler, IReleasable
{
    /// <summary>
    /// Thread-static fields have no initialisers here, as one would run on a single thread only.
    /// Each thread therefore begins with null and false.
    /// </summary>
    [ThreadStatic]
    private static GameService? current;

    /// <summary>
    /// Also kept for each thread, so setting it on one doesn't stop Release from working on
    /// another.
    /// </summary>
    [ThreadStatic]
    private static bool editorMode;

    /// <summary>
    /// The managers stay null until Start reaches them, which is why they are read through Held.
    /// </summary>
    private SpellModsConfigManager? spellModsConfigManager;
    private KindredLevelsManager? kindredLevelsManager;
    private SpellManager? spellManager;
    private HeroPropertiesHelper? heroPropertiesHelper;
    private CommandManager? commandManager;
    private HeroManager? heroManager;
    private TokenManager? tokenManager;
    private MapGenerator? mapGenerator;
    private MapLoader? mapLoader;
    private LandscapeObjectManager? landscapeObjectManager;
    private AiNodesManager? aiNodesManager;
    private AiSchemesManager? aiSchemesManager;
    private BattleProcessor? battleProcessor;
    private BattleProcessorSpellBook? battleProcessorSpellBook;
    private GameControl? gameControl;

    /// <summary>
    /// Whether the effect editor is running. It outlives its battles, so the current instance is never released once this has been set.
    /// </summary>
    public static bool isEditorMode
    {
        get => editorMode;
        set => editorMode = value;
    }

    /// <summary>
    /// Gives null when nothing is current, unlike the manager properties, which throw. Setting it
    /// neither starts nor releases an instance.
    /// </summary>
    public static GameService? Get
    {
        get => current;
        set => current = value;
    }

    /// <summary>
    /// Needs no Held, since the config is set at construction and exists before any manager.
    /// </summary>
    public static IBattleGameConfig gameConfig => Current.Config;
    public static SpellModsConfigManager SpellModsConfigManager => Held(Current.spellModsConfigManager);
    public static KindredLevelsManager KindredLevelsManager => Held(Current.kindredLevelsManager);
    public static SpellManager SpellManager => Held(Current.spellManager);
    public static HeroPropertiesHelper HeroPropertiesHelper => Held(Current.heroPropertiesHelper);
    public static CommandManager CommandManager => Held(Current.commandManager);
    public static HeroManager HeroManager => Held(Current.heroManager);
    public static TokenManager TokenManager => Held(Current.tokenManager);
    public static MapGenerator MapGenerator => Held(Current.mapGenerator);
    public static MapLoader MapLoader => Held(Current.mapLoader);
    public static LandscapeObjectManager LandscapeObjectManager => Held(Current.landscapeObjectManager);
    public static AiNodesManager AiNodesManager => Held(Current.aiNodesManager);
    public static AiSchemesManager AiSchemesManager => Held(Current.aiSchemesManager);
    public static BattleProcessor BattleProcessor => Held(Current.battleProcessor);
    public static BattleProcessorSpellBook BattleProcessorSpellBook => Held(Current.battleProcessorSpellBook);
    public static GameControl GameControl => Held(Current.gameControl);

    private static GameService Current =>
        current ?? throw new InvalidOperationException("No battle services have been started on this thread.");
    /// <summary>
    /// Within methods the name gameConfig means the static property, which reads the current
    /// instance. This property keeps the constructor's own argument for Start.
    /// </summary>
    private IBattleGameConfig Config { get; } = gameConfig;

    /// <summary>Starts the rules for tools that change records in place: their changes hold for all battles that they show.</summary>
    public static void EditorMode(BattleContent content, IBattleGameConfig gameConfig)
    {
        (isEditorMode, Get) = (true, null);
        // Get had to be cleared first, because Start returns at once while an instance is current.
        new GameService(content, gameConfig).Start();
    }

    /// <summary>
    /// Creates the managers, in this order since later ones read earlier ones. Nothing happens while another instance is current.
    /// </summary>
    public void Start()
    {
        if (current is not null)
            return;
        // Set before the managers are created, so that code run by their constructors can already
        // reach the earlier ones through the static properties. Asking for a later one throws in
        // Held.
        current = this;
        spellModsConfigManager = new(content.spellMods);
        kindredLevelsManager = new KindredLevelsManager().InitWith(content.kindredLevels);
        spellManager = new(content.spells);
        heroPropertiesHelper = new(Config);
        // The commands are obtained by a call, which runs when the instance is already current and
        // the four managers above exist.
        commandManager = new(content.commands());
        heroManager = new(content.heroes, content.titans);
        tokenManager = new(content.tokens);
        mapGenerator = new();
        mapLoader = new();
        landscapeObjectManager = new(content.objects);
        aiNodesManager = new(content.aiNodes);
        // Takes the nodes manager as an argument, so the line above must come first.
        aiSchemesManager = new(content.aiSchemes, aiNodesManager);
        battleProcessor = new();
        battleProcessorSpellBook = new();
        gameControl = new();
    }

    public void Release()
    {
        // Tools keep using the instance between battles, so in editor mode a battle's end leaves
        // it in place.
        if (isEditorMode)
            return;
        // A release without a start is only logged, and the method still runs to its end.
        if (current is null)
            Log.Error("GameService.Release ~ Internal error. Init was not called");
        // Drops only this thread's reference. The managers stay in the instance, so other threads
        // that share it can go on.
        current = null;
    }

    /// <summary>
    /// Turns a manager that is still null into an exception that names its type, so a wrong order
    /// in Start shows at the first access.
    /// </summary>
    private static T Held<T>(T? manager)
        where T : class => manager ?? throw new InvalidOperationException($"The battle services have no {typeof(T).Name} yet.");
}
