using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Player.Duels.Heroes;

public delegate void HeroHealthChangedDelegate(IPvpHeroHealthInfo healthInfo);

/// <summary>A hurt hero of the player.</summary>
public interface IPvpHeroHealthInfo
{
    string heroId { get; }

    /// <summary>The share of his health that the hero has, from 0 to 1.</summary>
    float healingFraction { get; }

    /// <summary>The seconds until the hero is well.</summary>
    int healingDuration { get; }
}

public interface IPvpHeroesHealthInfoProvider
{
    event HeroHealthChangedDelegate OnHeroHealthChanged;
}

/// <param name="success">Whether the hero can fight, healed or not.</param>
public delegate void PvpHeroHealedDelegate(bool success);

public delegate void PvpHeroHealedBeforePvpBattleDelegate(IPvpHeroHealedResult result);

public interface IPvpHeroHealedResult
{
    string heroId { get; }
    IPaymentTransactionResult paymentDetails { get; }
}

/// <summary>Offers to heal somebody who shall fight.</summary>
public interface IPvpHeroHealer
{
    event PvpHeroHealedBeforePvpBattleDelegate OnPvpHeroHealed;

    void HealHero(string heroId, PvpHeroHealedDelegate healedCallback);
}
