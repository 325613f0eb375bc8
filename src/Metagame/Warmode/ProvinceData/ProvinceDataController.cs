using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.ProvinceData;

public interface IProvinceDataViewLoader
{
    void LoadView(Action<IProvinceDataView?> loadedCallback);
}

/// <summary>Loads the panel when it is first wanted, and keeps it.</summary>
public sealed class ProvinceDataController : ObjectUnderProfiler
{
    private readonly IProvinceDataViewLoader viewLoader;
    private IProvinceDataView? view;

    private ProvinceDataController(IProvinceDataModel model, IProvinceDataViewLoader viewLoader)
    {
        this.viewLoader = viewLoader;
        model.OnActivated += ShowProvinceData;
    }

    /// <summary>It lives as long as its model.</summary>
    public static ProvinceDataController Create(IProvinceDataModel model, IProvinceDataViewLoader viewLoader) => new(model, viewLoader);

    private void ShowProvinceData(IProvinceInfo info)
    {
        if (view is not null) Fill(view);
        else
            viewLoader.LoadView(loaded =>
            {
                view = loaded;
                if (loaded is not null) Fill(loaded);
            });

        void Fill(IProvinceDataView shown)
        {
            shown.FillWith(info);
            shown.Open();
        }
    }
}
