using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Heroes.Commands;

/// <summary>A spell as the player sees it outside battles.</summary>
public interface IHeroCommand
{
    string commandId { get; }
    string nameId { get; }
    string descriptionId { get; }
    ICommandResource icon { get; }
    string iconName { get; }
    SpellSrc.SpellType spellType { get; }
    int GetOperationsCount();
    IHeroSpellOperation GetOperation(int index);

    /// <summary>Whether the spell reaches only units beside the hero.</summary>
    bool IsAdjacent();
    bool IsEvasionAllowed();
    bool IsDamageSpell();
    bool IsSpellBookSpell();

    /// <summary>Whether the spell gets stronger with its level. Other spells get cheaper.</summary>
    bool IsValueUpgradeSpell();
    int GetFire();
    int GetAir();
    int GetEarth();
    int GetWater();

    /// <summary>Whether the spell costs elements.</summary>
    bool HasRequirements();

    /// <summary>Sets the strength of an upgraded spell. Only for a clone, since all heroes share the original.</summary>
    void SetUpgradeValue(int value);
    IHeroCommand Clone();
}
