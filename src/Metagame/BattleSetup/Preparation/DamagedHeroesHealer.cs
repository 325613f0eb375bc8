using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.BattleSetup.Preparation;

public delegate void AttackTeamHealingFinishedDelegate(IDamagedHeroesHealingResult result);

public enum HeroesHealingMethodType
{
    None = 0,
    KeepDamaged = 1,
    Paid = 2,
    Ads = 3,
}

/// <summary>Offers to heal the wounded of a team before it fights.</summary>
public interface IDamagedHeroesHealer
{
    void HealHeroes(IReadOnlyList<IHero> heroes, AttackTeamHealingFinishedDelegate? finishedCallback);
}

public interface IDamagedHeroesHealingResult
{
    /// <summary>Whether the battle may begin.</summary>
    bool success { get; }
    HeroesHealingMethodType healingMethodType { get; }
    IReadOnlyList<IHero> heroes { get; }

    /// <summary>The price that was paid; null when nothing was.</summary>
    IBill? spentResources { get; }
}

/// <summary>Heals nobody, for battles where heroes fight as they are.</summary>
public sealed class HelplessDamagedHeroesHealer : ObjectUnderProfiler, IDamagedHeroesHealer
{
    public void HealHeroes(IReadOnlyList<IHero> heroes, AttackTeamHealingFinishedDelegate? finishedCallback) =>
        finishedCallback?.Invoke(new SuccessHealingResult(heroes));

    private sealed record SuccessHealingResult(IReadOnlyList<IHero> heroes) : IDamagedHeroesHealingResult
    {
        public bool success => true;
        public HeroesHealingMethodType healingMethodType => HeroesHealingMethodType.None;
        public IBill? spentResources => null;
    }
}
