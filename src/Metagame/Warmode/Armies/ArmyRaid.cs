using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Armies;

/// <summary>How the player loses a province to an army.</summary>
public sealed class ArmyRaid(IWarmodeStorage storage, IProvincesProvider provincesProvider) : ObjectUnderProfiler
{
    private const int Nowhere = -1;

    /// <summary>
    /// Begins an army's attack on a province. A player who leaves the game in the midst of it loses the province all the same.
    /// </summary>
    public void Begin(int provinceId)
    {
        if (provincesProvider.GetProvinceBy(provinceId) is { belongToUser: true })
            storage.SetProvinceUnderAttack(provinceId);
    }

    /// <returns>Whether the province still exists in the game.</returns>
    public bool Finish(int provinceId)
    {
        storage.SetProvinceUnderAttack(Nowhere);
        if (provincesProvider.GetProvinceBy(provinceId) is not { } province)
            return false;
        province.belongToUser = false;
        return true;
    }
}
