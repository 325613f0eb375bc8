using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Game.Metagame.Heroes.Commands;

/// <summary>A spell as the player sees it outside battles.</summary>
public interface IHeroCommand
{
    string commandId { get; }
    string nameId { get; }
    string descriptionId { get; }
    string iconName { get; }
    SpellSrc.SpellType spellType { get; }

    /// <summary>It gets stronger with its level. Others get cheaper.</summary>
    bool IsValueUpgradeSpell();
    int GetFire();
    int GetAir();
    int GetEarth();
    int GetWater();
    void SetUpgradeValue(int value);
    IHeroCommand Clone();
}
