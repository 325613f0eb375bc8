/*
 * Joins the model of the chest information to its window. When the model raises OnActivated, the
 * controller asks KeptView for the window, and Open fills it from the model's info. Take leads the
 * window's clicks and its closing back to the model, so the window itself never decides what is
 * bought or opened.
 */
using Viruzurive.Player.Chests;

namespace Viruzurive.PlayerView.Chests.About;

public sealed class LootboxInfoController : ObjectUnderProfiler
{
    private readonly ILootboxInfoModel model;
    private readonly KeptView<ILootboxInfoView> window;

    private LootboxInfoController(ILootboxInfoModel model, ILootboxInfoViewLoader viewLoader) =>
        (this.model, window) = (model, new(viewLoader.LoadView));

    public static LootboxInfoController Create(ILootboxInfoModel model, ILootboxInfoViewLoader viewLoader)
    {
        LootboxInfoController controller = new(model, viewLoader);
        model.OnActivated += controller.Show;
        // CloseInstantly is used and not Close, since Close raises OnViewClosed, which makes the
        // model forget the chest. With no window loaded yet there is nothing to do.
        model.OnDeactivated += () => controller.window.view?.CloseInstantly();
        return controller;
    }

    private void Show() => window.Use(Open, Take);

    private void Take(ILootboxInfoView loaded)
    {
        loaded.OnBuyLootbox += model.BuyLootbox;
        loaded.OnOpenLootbox += () =>
        {
            model.OpenLootbox();
            // The info is read after OpenLootbox, so the window shows whichever chest the model
            // holds by then.
            if (model.info is { } info)
                loaded.FillWith(info); // there may be no other one to open
        };
        loaded.OnViewClosed += model.MoveForeground;
    }

    private void Open(ILootboxInfoView shown)
    {
        // The window comes through a callback, and the model may have dropped its chest in the
        // meantime. The window then stays as it is.
        if (model.info is not { } info)
            return;
        shown.FillWith(info);
        shown.Open();
    }
}

public sealed class LootboxesInfoViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        LootboxInfoModel model = new(servicesProvider.Require<ILootboxesInfoRepository>());
        servicesProvider.Register(model, GameData.Metagame);
        LootboxInfoController.Create(
            model,
            new LootboxInfoViewLoader(new LootboxesComponentsLocator().lootboxInfoDialogPrefabLocation, servicesProvider)
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
