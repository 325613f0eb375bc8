using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Attack;

/// <summary>Leads from a province of the map to a battle for it.</summary>
public interface IAttackController
{
    void SetVictimProvince(IVictimProvince province);
    void Activate(Action? cancelledCallback);
}

/// <summary>A province as an attack needs it.</summary>
public interface IVictimProvince
{
    int id { get; }
    IEnumerable<string> GetDefenders();

    /// <summary>Whether the province belongs to the player. Set this when it is taken without a battle.</summary>
    bool belongToUser { set; }
    string map { get; }
    bool hasEnemyArmy { get; }
    IProvinceInfo info { get; }
}
