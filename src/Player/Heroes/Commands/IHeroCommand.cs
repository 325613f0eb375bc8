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

    /// <summary>It reaches only those beside the hero.</summary>
    bool IsAdjacent();
    bool IsEvasionAllowed();
    bool IsDamageSpell();
    bool IsSpellBookSpell();

    /// <summary>It gets stronger with its level. Others get cheaper.</summary>
    bool IsValueUpgradeSpell();
    int GetFire();
    int GetAir();
    int GetEarth();
    int GetWater();

    /// <summary>It costs elements.</summary>
    bool HasRequirements();

    /// <summary>Only for a copy: all heroes share the command itself.</summary>
    void SetUpgradeValue(int value);
    IHeroCommand Clone();
}
