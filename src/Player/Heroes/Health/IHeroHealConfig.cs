using Viruzurive.Player.Money;

namespace Viruzurive.Player.Heroes.Health;

/// <summary>How heroes get well again after battles.</summary>
public interface IHeroHealConfig
{
    /// <summary>Health that comes back with each step.</summary>
    int heroHealRestoreAmount { get; }

    /// <summary>The larger, the less beginners get beyond that; 0 gives them nothing.</summary>
    float heroesHealCheatMod { get; }

    /// <summary>Seconds of a step.</summary>
    int heroHealInterval { get; }

    /// <summary>Of a step that the player doesn't want to wait for.</summary>
    IBill heroHealPrice { get; }

    /// <summary>Taken off for each level of the hero.</summary>
    float heroHealDiscount { get; }

    /// <summary>The share of the full health that a victory gives back.</summary>
    float heroHealVictoryBonus { get; }
}
