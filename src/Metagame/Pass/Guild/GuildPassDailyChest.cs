using Viruzurive.Player.Pass;

namespace Viruzurive.Metagame.Pass.Guild;

/// <summary>The market's chest for members.</summary>
public sealed class GuildPassDailyChest : ListeningObject, IGuildPassDailyChest
{
    private readonly IGuildPassActivationState guildPass;
    private readonly IBattlePassUnlockCondition unlockCondition;
    private readonly IGuildPassDailyChestOpenTime time;
    private readonly IGuildPassSeller seller;
    private readonly IQuestionDialog questionDialog;
    private readonly IMessageDialog messageDialog;

    public event GuildPassDailyChestActivatedDelegate? OnActivated;
    public event GuildPassDailyChestUnlockedDelegate? OnUnlocked;

    public GuildPassDailyChest(
        IGuildPassActivationState guildPass,
        IBattlePassUnlockCondition unlockCondition,
        IGuildPassDailyChestOpenTime time,
        IGuildPassSeller seller,
        IQuestionDialog questionDialog,
        IMessageDialog messageDialog
    )
    {
        (this.guildPass, this.unlockCondition, this.time) = (guildPass, unlockCondition, time);
        (this.seller, this.questionDialog, this.messageDialog) = (seller, questionDialog, messageDialog);
        Listen(() => guildPass.OnGuildPassActivated += TellActivated, () => guildPass.OnGuildPassActivated -= TellActivated);
        Listen(() => unlockCondition.OnSatisfied += TellUnlocked, () => unlockCondition.OnSatisfied -= TellUnlocked);
    }

    public bool visibleToUser => unlockCondition.satisfied;

    public int GetOpenTime() => guildPass.guildPassActivated && visibleToUser ? time.secondsTillNextOpen : -1;

    public void ValidateOpenAvailable(GuildPassDailyChestOpenValidationPassedDelegate? validationPassedCallback)
    {
        if (!guildPass.guildPassActivated)
            questionDialog.ShowQuestionId("guild/ID_AVAILABLE_ONLY_FOR_GUILD", agreed =>
            {
                if (agreed)
                    seller.Show();
            });
        else if (time.secondsTillNextOpen > 0)
            messageDialog.ShowMessageId("shop/ID_CHEST_WILL_BE_AVAILABLE_SOON", closedCallback: null);
        else
        {
            time.Reset();
            validationPassedCallback?.Invoke();
        }
    }

    private void TellActivated() => OnActivated?.Invoke();

    private void TellUnlocked() => OnUnlocked?.Invoke();
}
