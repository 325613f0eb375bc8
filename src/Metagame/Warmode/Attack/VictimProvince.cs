/*
 * Presents a province to the attack: reads go straight to the wrapped province, and a change of
 * owner is also reported to the callback.
 */
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Attack;

/// <param name="ownerChanged">Called when the province was taken without a battle.</param>
public sealed class VictimProvince(IProvince province, IProvinceInfoBuilder infoBuilder, Action<int>? ownerChanged) : IVictimProvince
{
    public int id => province.id;
    public string map => province.map;
    public bool hasEnemyArmy => province.hasEnemyArmy;
    public IProvinceInfo info => infoBuilder.BuildFor(province);

    public bool belongToUser
    {
        set
        {
            // Setting the same owner again does nothing, so ownerChanged runs once per real
            // change, after the province holds the new value.
            if (province.belongToUser == value)
                return;
            province.belongToUser = value;
            ownerChanged?.Invoke(id);
        }
    }

    public IEnumerable<string> GetDefenders() => province.GetEnemyDefenders();
}
