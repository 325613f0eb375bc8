/*
 * Raises lesson events when the battlefield holds at least one cell of a given kind. FieldEvent
 * searches the ground at the start of a level, and its subclasses decide through IsMeant which
 * cells count; the token event also searches after tokens have been generated. A find ends the
 * listening and goes to TryRaiseEvent, which waits while the pause view is shown. The static tests
 * and parsers hold the rules for cells and parameters and need no event object.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.BattleScene;

namespace Viruzurive.Metagame.Lessons.InBattle;

/// <summary>
/// Begins a lesson about something that lies on the battlefield. It never comes in the first battle, which has a lesson of its own.
/// </summary>
public abstract class FieldEvent : BattleBaseEvent
{
    protected FieldEvent(IGameServicesProvider services)
        : base(services) =>
        Listen(
            () => battleLogicStatusProvider.OnLevelStarted += LevelStarted,
            () => battleLogicStatusProvider.OnLevelStarted -= LevelStarted
        );

    /// <summary>
    /// Keeps TryRaiseEvent from raising the event once the battle has a winner, even if that
    /// happened during a pause.
    /// </summary>
    protected override bool isForFight => true;

    protected abstract bool IsMeant(GroundCell cell);

    protected virtual void Look()
    {
        // Without a match the comparison isn't true either. After a miss the event goes on
        // listening and searches again next time.
        if (!IsBattleTutorialCompleted() || SceneManager.Match?.ground.cells.Any(IsMeant) != true)
            return;
        // Comes first because raising may be put off until the pause ends, and no further search
        // should succeed meanwhile.
        StopListening();
        TryRaiseEvent();
    }

    private void LevelStarted(string levelName) => Look();
}

[TutorialEvent("Battle", "Battle Damage Cell Found")]
public sealed class BattleDamageCellFoundEvent(IGameServicesProvider services) : FieldEvent(services)
{
    /// <summary>
    /// Poison is left out here and has its own type, POISON_CELL. Any penalty but 0 counts, even
    /// one below 0, while POISON_CELL needs one above 0.
    /// </summary>
    public static bool IsDamageCell(GroundCell cell) => cell.landscapeObject is { penalty: not 0, penaltyEffect: not FxEffectType.poison };

    protected override bool IsMeant(GroundCell cell) => IsDamageCell(cell);
}

/// <param name="parameters">A <see cref="BattleSpecualCellFoundEvent.Type"/>.</param>
[TutorialEvent("Battle", "Battle Special Cell Found")]
public sealed class BattleSpecualCellFoundEvent(IGameServicesProvider services, string parameters) : FieldEvent(services)
{
    private readonly Type cellType = ParseType(parameters);

    /// <summary>
    /// The lesson's parameter is matched against these names in any case; Enum.TryParse also takes
    /// the numbers, so "5" means MOVE_INCREASE.
    /// </summary>
    public enum Type
    {
        NONE = 0,
        FIRE_INCREASE = 1,
        WATER_INCREASE = 2,
        AIR_INCREASE = 3,
        EARTH_INCREASE = 4,
        MOVE_INCREASE = 5,
        MOVE_DECREASE = 6,
        HP_INCREASE = 7,
        ELEMENTS_DECREASE = 8,
        POISON_CELL = 9,
    }

    /// <summary>
    /// Unknown text becomes NONE, which matches no cell, so such an event is never raised.
    /// </summary>
    public static Type ParseType(string text) => Enum.TryParse(text, ignoreCase: true, out Type type) ? type : Type.NONE;

    /// <summary>
    /// Only the sign of a change matters, and one cell can match several types: fire 2 with water
    /// -1 fits both FIRE_INCREASE and ELEMENTS_DECREASE. A cell without a landscape object fits
    /// none.
    /// </summary>
    public static bool IsCellMatchWithType(GroundCell cell, Type cellType) =>
        cell.landscapeObject is { } thing
        && cellType switch
        {
            Type.FIRE_INCREASE => thing.fireChange > 0,
            Type.WATER_INCREASE => thing.waterChange > 0,
            Type.AIR_INCREASE => thing.airChange > 0,
            Type.EARTH_INCREASE => thing.earthChange > 0,
            Type.MOVE_INCREASE => thing.moveChange > 0,
            Type.MOVE_DECREASE => thing.moveChange < 0,
            Type.HP_INCREASE => thing.hpChange > 0,
            Type.ELEMENTS_DECREASE => thing.fireChange < 0 || thing.airChange < 0 || thing.earthChange < 0 || thing.waterChange < 0,
            Type.POISON_CELL => thing is { penalty: > 0, penaltyEffect: FxEffectType.poison },
            _ => false,
        };

    protected override bool IsMeant(GroundCell cell) => IsCellMatchWithType(cell, cellType);
}

/// <param name="parameters">The action, ":", the effect.</param>
[TutorialEvent("Battle", "Battle Tactical Cell")]
public sealed class BattleTacticalCellEvent(IGameServicesProvider services, string parameters) : FieldEvent(services)
{
    private readonly (TacticalCellAction Action, TacticalCellEffect Effect) kind = ParseKind(parameters.Split(':'));

    public static (TacticalCellAction, TacticalCellEffect) ParseKind(string[] pieces)
    {
        if (pieces.Length < 2)
            return default;
        // A name that can't be parsed leaves the enum's zero value, the same that default gives
        // when a piece is missing.
        Enum.TryParse(pieces[0], ignoreCase: true, out TacticalCellAction action);
        Enum.TryParse(pieces[1], ignoreCase: true, out TacticalCellEffect effect);
        return (action, effect);
    }

    public static bool IsTacticalCell(GroundCell cell, TacticalCellAction action, TacticalCellEffect effect) =>
        cell is { isTacticalCell: true, landscapeObject: { } thing } && thing.action == action && thing.effect == effect;

    protected override bool IsMeant(GroundCell cell) => IsTacticalCell(cell, kind.Action, kind.Effect);

    /// <summary>Only the first field of a battle is searched.</summary>
    protected override void Look()
    {
        base.Look();
        // The base stops listening only after a find; here a miss ends it too, so a later level
        // start isn't searched.
        StopListening();
    }
}

[TutorialEvent("Battle", "Battle Token Generated")]
public sealed class BattleTokenGeneratedEvent : FieldEvent
{
    private readonly string tokenId;

    /// <param name="parameters">The token's id.</param>
    public BattleTokenGeneratedEvent(IGameServicesProvider services, string parameters)
        : base(services)
    {
        tokenId = parameters;
        // A token can appear after the level has started, so the search is repeated whenever
        // tokens have been generated.
        Listen(() => battleLogicStatusProvider.OnTokensGenerated += Look, () => battleLogicStatusProvider.OnTokensGenerated -= Look);
    }

    protected override bool IsMeant(GroundCell cell) => cell.token?.tokenId == tokenId;
}
