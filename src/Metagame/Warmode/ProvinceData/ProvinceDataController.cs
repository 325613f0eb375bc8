using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.ProvinceData;

public interface IProvinceDataViewLoader
{
    void LoadView(Action<IProvinceDataView?> loadedCallback);
}

/// <summary>Loads the panel when it is first wanted, and keeps it.</summary>
public sealed class ProvinceDataController : ObjectUnderProfiler
{
    private readonly KeptView<IProvinceDataView> window;

    private ProvinceDataController(IProvinceDataModel model, IProvinceDataViewLoader viewLoader)
    {
        window = new(viewLoader.LoadView);
        model.OnActivated += ShowProvinceData;
    }

    /// <summary>Creates the controller, which lives as long as its model.</summary>
    public static ProvinceDataController Create(IProvinceDataModel model, IProvinceDataViewLoader viewLoader) => new(model, viewLoader);

    private void ShowProvinceData(IProvinceInfo info)
    {
        window.Use(shown =>
        {
            shown.FillWith(info);
            shown.Open();
        });
    }
}
