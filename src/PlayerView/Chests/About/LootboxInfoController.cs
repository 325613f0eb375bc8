using Viruzurive.Player.Chests;

namespace Viruzurive.PlayerView.Chests.About;

public sealed class LootboxInfoController : ObjectUnderProfiler
{
    private readonly ILootboxInfoModel model;
    private readonly ILootboxInfoViewLoader viewLoader;
    private ILootboxInfoView? view;

    private LootboxInfoController(ILootboxInfoModel model, ILootboxInfoViewLoader viewLoader) => (this.model, this.viewLoader) = (model, viewLoader);

    public static LootboxInfoController Create(ILootboxInfoModel model, ILootboxInfoViewLoader viewLoader)
    {
        LootboxInfoController controller = new(model, viewLoader);
        model.OnActivated += controller.Show;
        model.OnDeactivated += () => controller.view?.CloseInstantly();
        return controller;
    }

    private void Show()
    {
        if (view is not null) Open(view);
        else viewLoader.LoadView(loaded =>
        {
            if (loaded is not null) Open(view ?? Take(loaded));
        });
    }

    private ILootboxInfoView Take(ILootboxInfoView loaded)
    {
        view = loaded;
        loaded.OnBuyLootbox += model.BuyLootbox;
        loaded.OnOpenLootbox += () =>
        {
            model.OpenLootbox();
            if (model.info is { } info) loaded.FillWith(info);   // there may be no other one to open
        };
        loaded.OnViewClosed += model.MoveForeground;
        return loaded;
    }

    private void Open(ILootboxInfoView shown)
    {
        if (model.info is not { } info) return;
        shown.FillWith(info);
        shown.Open();
    }
}

public sealed class LootboxesInfoViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        LootboxInfoModel model = new(servicesProvider.Require<ILootboxesInfoRepository>());
        servicesProvider.Register(model, GameData.Metagame);
        LootboxInfoController.Create(model, new LootboxInfoViewLoader(new LootboxesComponentsLocator().lootboxInfoDialogPrefabLocation, servicesProvider));
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
