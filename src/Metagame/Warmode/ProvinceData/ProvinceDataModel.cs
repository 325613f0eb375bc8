using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.ProvinceData;

/// <summary>Tells when the player asks what one of his provinces yields.</summary>
public interface IProvinceDataModel
{
    event Action<IProvinceInfo> OnActivated;
    void ActivateFor(IProvinceInfo province);
}

public sealed class ProvinceDataModel : ObjectUnderProfiler, IProvinceDataModel
{
    public event Action<IProvinceInfo>? OnActivated;

    public void ActivateFor(IProvinceInfo province) => OnActivated?.Invoke(province);
}
