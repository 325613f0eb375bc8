using Viruzurive.Player.Money;

namespace Viruzurive.Player.Heroes.Health;

/// <summary>How heroes get well again after battles.</summary>
public interface IHeroHealConfig
{
    /// <summary>Health that comes back with each step.</summary>
    int heroHealRestoreAmount { get; }

    /// <summary>Below a certain city level each step also heals the full health divided by this number; 0 for no such help.</summary>
    float heroesHealCheatMod { get; }

    /// <summary>The duration of one step of healing, in seconds.</summary>
    int heroHealInterval { get; }

    /// <summary>The price of skipping one step.</summary>
    IBill heroHealPrice { get; }

    /// <summary>The discount on the price for each level of the hero.</summary>
    float heroHealDiscount { get; }

    /// <summary>The share of the full health that a victory gives back.</summary>
    float heroHealVictoryBonus { get; }
}
