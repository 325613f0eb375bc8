using Viruzurive.Player.Numbers;

namespace Viruzurive.Player.Quests;

/// <summary>The daily quests: several small tasks. Now and then the player can exchange one that he doesn't like.</summary>
public sealed class DailyQuestsManager(IQuestsConfig config, IGameConfig gameConfig, IQuestSelector questSelector, QuestServices services)
    : QuestsManager(config, questSelector, services)
{
    public const string Type = "D";

    public override int activeQuestsTotal => gameConfig.questsSlotsTotal;
    protected override string questsType => Type;
    protected override int rejectCooldown => gameConfig.dailyQuestsRejectCooldown;

    protected override int GetRenewCooldownFor(int slotNo) => gameConfig.GetDailyQuestSlotRenewCooldown(slotNo);

    protected override void InitializeRejectTime(IClock clock, IQuestsStorage storage)
    {
        if (storage.GetQuestRejectTime(Type) == 0)
            storage.SetQuestRejectTime(Type, clock.gameTime);
    }
}

/// <summary>The base for kinds of quests that can't be exchanged.</summary>
public abstract class LastingQuestsManager(IQuestsConfig config, IQuestSelector questSelector, QuestServices services)
    : QuestsManager(config, questSelector, services)
{
    public sealed override int activeQuestsTotal => 1;
    protected sealed override int rejectCooldown => int.MaxValue;

    protected sealed override void InitializeRejectTime(IClock clock, IQuestsStorage storage) =>
        storage.SetQuestRejectTime(questsType, int.MaxValue);
}

/// <summary>The limited quest: a rare task with a deadline.</summary>
public sealed class LimitedQuestManager(IQuestsConfig config, IGameConfig gameConfig, IQuestSelector questSelector, QuestServices services)
    : LastingQuestsManager(config, questSelector, services)
{
    public const string Type = "T";

    protected override string questsType => Type;

    protected override int GetRenewCooldownFor(int slotNo) => gameConfig.limitedQuestRenewCooldown;
}

/// <summary>
/// The linear quests, which lead through the whole game one after another. One that nobody can do any more makes way for the next: it has
/// neither an end nor an exchange, and would stay for ever.
/// </summary>
public sealed class LinearQuestManager(IQuestsConfig config, IQuestSelector questSelector, QuestChances chances, QuestServices services)
    : LastingQuestsManager(config, questSelector, services)
{
    public const string Type = "L";

    protected override string questsType => Type;

    protected override int GetRenewCooldownFor(int slotNo) => 0;

    protected override bool IsStillPossible(IQuestsConfig quests, int index, int done) => chances.IsPossible(quests, index, done);
}
