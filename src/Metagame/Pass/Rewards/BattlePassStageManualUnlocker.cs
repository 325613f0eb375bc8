using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Pass;

namespace Viruzurive.Metagame.Pass.Rewards;

/// <summary>Sells the next stage of the pass.</summary>
public interface IBattlePassStageManualUnlocker
{
    /// <param name="unlockedCallback">Called only when the player has paid: the next stage is open then.</param>
    void TryUnlockStage(Action unlockedCallback);
}

public sealed class BattlePassStageManualUnlocker(
    int price,
    IInterpreter interpreter,
    IQuestionDialog questionDialog,
    IMessageDialog messageDialog,
    IBattlePassSeason season,
    IBattlePassStagesOpener stagesOpener,
    IInGamePaymentTransaction paymentTransaction
) : ObjectUnderProfiler, IBattlePassStageManualUnlocker
{
    public void TryUnlockStage(Action unlockedCallback)
    {
        int asked = season.no;
        questionDialog.ShowQuestion(
            string.Format(CultureInfo.InvariantCulture, interpreter.Translate("guild/ID_REWARD_NOT_READY"), price),
            agreed =>
            {
                if (agreed && season.no != asked)
                    messageDialog.ShowMessageId("default/ID_OFFER_OVER", closedCallback: null);
                else if (agreed)
                    paymentTransaction.PerformPayment(new SimpleInGamePayment(UniversalBill.Of("gold", price)), result =>
                    {
                        if (!result.success)
                            return;
                        stagesOpener.OpenNextStage();
                        unlockedCallback();
                    });
            }
        );
    }
}
