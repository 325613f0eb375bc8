using Viruzurive.Player.Pass;
using Viruzurive.PlayerView.Messages.Reminders;

namespace Viruzurive.Metagame.Pass;

/// <summary>Reminds the player that the season ends tomorrow.</summary>
public sealed class BattlePassEndSoonNotification : EventNotification
{
    public const string notificationId = "battle_pass_end_soon";

    private const int Day = 24 * 60 * 60;

    private readonly IBattlePassSeason battlePassSeason;

    public BattlePassEndSoonNotification(
        NotificationContent content,
        IClock clock,
        IBattlePassSeason battlePassSeason,
        IBattlePassUnlockCondition unlockCondition
    )
        : base(content, clock)
    {
        this.battlePassSeason = battlePassSeason;
        Listen(() => battlePassSeason.OnStarted += SeasonStarted, () => battlePassSeason.OnStarted -= SeasonStarted);
        Listen(() => unlockCondition.OnSatisfied += CheckNotificationEvent, () => unlockCondition.OnSatisfied -= CheckNotificationEvent);
    }

    public override void CheckNotificationEvent() => DoProcessNotificationRequest(notificationId, battlePassSeason.timeTillEnd - Day);

    protected override bool HoldsAfter(int seconds) => seconds < Day;

    private void SeasonStarted(int seasonNo) => CheckNotificationEvent();
}

/// <summary>Tells a member that his daily chest can be opened again.</summary>
public sealed class GuildPassDailyChestReadyNotification : EventNotification
{
    public const string notificationId = "guild_chest";

    private readonly IGuildPassActivationState activationState;
    private readonly IGuildPassDailyChestOpenTime openTime;

    public GuildPassDailyChestReadyNotification(
        NotificationContent content,
        IClock clock,
        IGuildPassActivationState activationState,
        IGuildPassDailyChestOpenTime openTime
    )
        : base(content, clock)
    {
        (this.activationState, this.openTime) = (activationState, openTime);
        Listen(
            () => activationState.OnGuildPassDeactivated += CheckNotificationEvent,
            () => activationState.OnGuildPassDeactivated -= CheckNotificationEvent
        );
        Listen(() => openTime.OnChanged += CheckNotificationEvent, () => openTime.OnChanged -= CheckNotificationEvent);
    }

    public override void CheckNotificationEvent() =>
        DoProcessNotificationRequest(notificationId, activationState.guildPassActivated ? openTime.secondsTillNextOpen : 0);

    protected override bool HoldsAfter(int seconds) => activationState.guildPassActivated && openTime.secondsTillNextOpen < 1;
}
