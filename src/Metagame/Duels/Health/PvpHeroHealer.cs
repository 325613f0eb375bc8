using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Metagame.Duels.Health;

public sealed class PvpHeroHealer(
    IHeroesHealthProvider healthProvider,
    IInGamePaymentTransaction paymentTransaction,
    IAudioPlayer audioPlayer
) : ObjectUnderProfiler, IPvpHeroHealer
{
    public event PvpHeroHealedBeforePvpBattleDelegate? OnPvpHeroHealed;

    public void HealHero(string heroId, PvpHeroHealedDelegate healedCallback)
    {
        if (healthProvider.GetHeroHealPrice(heroId) is not { } price)
        {
            TellHealth();
            return;
        }
        paymentTransaction.PerformPayment(price, result =>
        {
            if (result.success)
            {
                healthProvider.HealHero(heroId);
                audioPlayer.PlaySound("heal_hero_battle");
                OnPvpHeroHealed?.Invoke(new PvpHeroHealedResult(heroId, result));
            }
            TellHealth();
        });

        void TellHealth() => healedCallback(healthProvider.GetHeroHealth(heroId) != 0);
    }

    public sealed record PvpHeroHealedResult(string heroId, IPaymentTransactionResult paymentDetails) : IPvpHeroHealedResult;
}
