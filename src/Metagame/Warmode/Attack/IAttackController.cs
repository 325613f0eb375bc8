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

    /// <summary>Whoever takes it without a battle says so here.</summary>
    bool belongToUser { set; }
    string map { get; }
    bool hasEnemyArmy { get; }
    IProvinceInfo info { get; }
}
