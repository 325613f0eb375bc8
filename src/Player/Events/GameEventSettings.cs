/*
 * Describes timed events: when one runs, what counts towards it, what it costs and what its bars
 * give. The records hold the configured values, and the interfaces show them read-only, partly
 * under other names. An event has bars and a bar has stages, each reached by its index from the
 * level above. Building a record checks nothing; FindFault does that, and GameEventsConfig calls
 * it before it offers an event.
 */
using Viruzurive.Common.Content;

namespace Viruzurive.Player.Events;

/// <summary>
/// The numbers are written out, so a name added in between doesn't shift the others. FindFault
/// refuses a number that isn't listed here.
/// </summary>
public enum GameEventType
{
    KillEnemyWithKindred = 0,
    KillEnemyWithRace = 1,
    CauseDamage = 2,
    UseHeroWithKindred = 3,
    UseHeroWithRace = 4,
    OpenLootboxes = 5,
    SpendResources = 6,
    UseSpell = 7,
    CollectInventories = 8,
    SpendObject = 9,
}

/// <summary>What taking part costs.</summary>
public enum GameEventExpensesType
{
    None = 0,
    Resources = 1,
    Objects = 2,
}

public enum GameEventHeaderColor
{
    Yellow = 0,
    Pink = 1,
    Blue = 2,
}

public enum GameEventRewardType
{
    Coins = 0,
    Lootbox = 1,
    Inventory = 2,
}

public interface IGameEventParams
{
    string eventId { get; }
    string nameId { get; }
    string descriptionId { get; }

    /// <summary>When the event begins, by the player's local time.</summary>
    int startDate { get; }
    /// <summary>
    /// In the same unit as startDate and repeatCooldown, since FindFault reckons with the three
    /// together; at least 1 in an event that it accepts.
    /// </summary>
    int duration { get; }

    /// <summary>The time between two runs of the event; below 0 for an event that comes only once.</summary>
    int repeatCooldown { get; }
    int progressBarsTotal { get; }
    GameEventType eventTaskType { get; }

    /// <summary>
    /// What is counted, and what is paid: a kindred, a race, an element, a rarity, the name of a currency or an object's id.
    /// </summary>
    string eventParam { get; }

    /// <summary>Kinds of battle that count. Empty for all.</summary>
    IReadOnlyList<string> supportedRegimes { get; }
    GameEventExpensesType expensesType { get; }
    int expensesAmount { get; }
    IGameEventProgressBarParams GetProgressBarConfigAt(int progressBarIndex);
    GameEventHeaderColor headerColor { get; }
    string details1Id { get; }
    string details2Id { get; }
    string details3Id { get; }
    string backgroundSpriteName { get; }
    string foregroundSpriteName { get; }
    string openNotificationId { get; }
    string closeNotificationId { get; }
}

public interface IGameEventProgressBarParams
{
    int stagesTotal { get; }
    IGameEventProgressBarStageParams GetStageConfigAt(int stageIndex);
}

public interface IGameEventProgressBarStageParams
{
    int goalValue { get; }
    GameEventRewardType rewardType { get; }
    string rewardEntityId { get; }
    int rewardAmount { get; }
}

/// <summary>
/// Where a parameter has the same name and type as a member of IGameEventParams, such as startDate,
/// the record's own property implements it; only the others are written out below.
/// </summary>
public sealed record GameEventSettings(
    [OwnId<Kind.GameEvent>] string id,
    string nameLocId,
    string descriptionLocId,
    int startDate,
    int duration,
    int repeatCooldown,
    GameEventType type,
    string param,
    GameEventExpensesType expensesType,
    int minExpensesAmount,
    string[] supportedRegimes,
    GameEventProgressBarSettings[] progressBars,
    string details1LocId,
    string details2LocId,
    string details3LocId,
    GameEventHeaderColor headerColor,
    [IdOf<Kind.Backdrop>] string backgroundSpriteName,
    [IdOf<Kind.Emblem>] string foregroundSpriteName,
    string openNotificationId,
    string closeNotificationId
) : IGameEventParams
{
    private bool isPaid => type is GameEventType.SpendResources or GameEventType.SpendObject;

    string IGameEventParams.eventId => id;
    string IGameEventParams.nameId => nameLocId;
    string IGameEventParams.descriptionId => descriptionLocId;
    int IGameEventParams.progressBarsTotal => progressBars.Length;
    GameEventType IGameEventParams.eventTaskType => type;
    string IGameEventParams.eventParam => param;
    IReadOnlyList<string> IGameEventParams.supportedRegimes => supportedRegimes;
    int IGameEventParams.expensesAmount => minExpensesAmount;
    string IGameEventParams.details1Id => details1LocId;
    string IGameEventParams.details2Id => details2LocId;
    string IGameEventParams.details3Id => details3LocId;

    IGameEventProgressBarParams IGameEventParams.GetProgressBarConfigAt(int progressBarIndex) => progressBars[progressBarIndex];

    /// <summary>Finds a setting that would keep the event from ever running, or its bars from being filled.</summary>
    /// <returns>None for a sound event.</returns>
    public string? FindFault()
    {
        if (!Enum.IsDefined(type))
            return $"there is no type {type}.";
        // Has to come before the check of the date, whose subtraction could overflow with a
        // negative duration.
        if (duration < 1)
            return "is over before it begins.";
        // The start, the duration and one pause together have to fit into an int, and subtracting
        // keeps the test itself from overflowing. With a duration of 86400 and no repetition, the
        // latest start is 2147483647 - 86400 = 2147397247. A negative pause counts as 0.
        if (startDate < 0 || startDate > int.MaxValue - duration - Math.Max(repeatCooldown, 0))
            return "its date never comes.";
        // A paid type needs both an expenses type and an amount above 0, the other types need
        // neither. SpendResources with Resources and 50 passes; CauseDamage with None and 50
        // doesn't.
        if (isPaid != expensesType is not GameEventExpensesType.None || isPaid != minExpensesAmount > 0)
            return $"what it costs doesn't go with {type}.";
        if (progressBars.Length == 0)
            return "has no bar to be filled.";
        foreach (GameEventProgressBarSettings bar in progressBars)
        {
            // Starts anew for each bar, so the first goal has to be at least 1 and each later one
            // higher than the one before. Goals of 10, 30 and 30 fail at the third.
            int reached = 0;
            foreach (GameEventProgressBarStageSettings stage in bar.progressStages)
            {
                if (stage.progressValue <= reached)
                    return $"the stage {stage.progressValue} doesn't come after {reached}.";
                reached = stage.progressValue;
            }
            // Each accepted stage lifts the value above 0, so 0 here means that the loop had no
            // stage to go through.
            if (reached == 0)
                return "a bar has no stages.";
        }
        return null;
    }
}

public sealed record GameEventProgressBarSettings(GameEventProgressBarStageSettings[] progressStages) : IGameEventProgressBarParams
{
    int IGameEventProgressBarParams.stagesTotal => progressStages.Length;

    IGameEventProgressBarStageParams IGameEventProgressBarParams.GetStageConfigAt(int stageIndex) => progressStages[stageIndex];
}

/// <param name="rewardEntityId">The name of a currency, or the id of a chest or a thing.</param>
public sealed record GameEventProgressBarStageSettings(
    int progressValue,
    GameEventRewardType rewardType,
    [IdOf<Kind.Product>] string rewardEntityId,
    int rewardAmount
) : IGameEventProgressBarStageParams
{
    int IGameEventProgressBarStageParams.goalValue => progressValue;
}
