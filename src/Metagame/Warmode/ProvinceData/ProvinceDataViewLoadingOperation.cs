/*
 * Registers the province dialog's model for war mode and creates its controller, which gets a
 * loader instead of a finished view. The operation itself doesn't ask for the dialog's template;
 * it only builds the loader from the template's location and then adds its share to the progress.
 */
using Viruzurive.Metagame.Warmode.Screen;

namespace Viruzurive.Metagame.Warmode.ProvinceData;

public sealed class ProvinceDataViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly WarmodeComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        ProvinceDataModel model = new();
        servicesProvider.Register(model, GameData.Warmode);
        ProvinceDataController.Create(
            model,
            new ProvinceDataViewLoader(componentsLocator.provinceDataViewPrefabLocation, servicesProvider)
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}

public sealed class ProvinceDataViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IProvinceDataView>(location, servicesProvider, GameData.Warmode),
        IProvinceDataViewLoader;
