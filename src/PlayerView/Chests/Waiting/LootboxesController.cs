/*
 * Joins the model of the waiting chests to their window and to the sound of the opening. The
 * model's activation shows the window, clicks in the window go back to the model, and the model's
 * changes refresh the amounts. The view loader gives the window a panel for each chest type before
 * amounts can be set on it.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Chests;

namespace Viruzurive.PlayerView.Chests.Waiting;

public sealed class LootboxesController : ObjectUnderProfiler
{
    private const string Sound = "open_lootbox";

    private readonly ILootboxesModel model;
    private readonly KeptView<ILootboxesView> window;

    private LootboxesController(ILootboxesModel model, ILootboxesViewLoader viewLoader) =>
        (this.model, window) = (model, new(viewLoader.LoadView));

    public static LootboxesController Create(ILootboxesModel model, ILootboxesViewLoader viewLoader, IAudioPlayer audioPlayer)
    {
        LootboxesController controller = new(model, viewLoader);
        // The model's event holds the controller from here on, so the caller needn't keep what
        // Create returns.
        model.OnActivated += controller.Show;
        model.OnJumpAnimationStarted += () => audioPlayer.PlaySound(Sound);
        model.OnLootboxAnimationCancelled += () => audioPlayer.StopSound(Sound);
        return controller;
    }

    /// <summary>
    /// Without a view nobody could close the list, so the model is told at once and the callback
    /// that waits for the closing still runs.
    /// </summary>
    private void Show() => window.Use(Open, Take, missing: model.NotifyLootboxesListClosed);

    /// <summary>
    /// Must run once for each view, as a second run would double the handlers. Update is joined
    /// here and not in Create because it needs a loaded view.
    /// </summary>
    private void Take(ILootboxesView loaded)
    {
        loaded.OnOpenLootbox += model.OpenLootbox;
        loaded.OnShowLootboxInfo += model.ShowLootboxTypeInfo;
        loaded.OnViewClosed += model.NotifyLootboxesListClosed;
        model.OnLootboxAdded += Update;
        model.OnLootboxOpened += Update;
        model.OnDeactivated += loaded.Close;
    }

    private void Open(ILootboxesView shown)
    {
        // The amounts come before the opening: a closed window takes empty panels out of the
        // strip, while an open one just makes them invisible.
        Update();
        shown.Open();
    }

    private void Update()
    {
        foreach (LootboxType type in Enum.GetValues<LootboxType>())
            window.view!.SetLootboxAmount(type, model.GetLootboxesAmount(type));
    }
}

public sealed class LootboxesViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ILootboxesView>(location, servicesProvider, GameData.CityBuilder),
        ILootboxesViewLoader
{
    protected override void Prepare(ILootboxesView view)
    {
        // Another kind of view gets no panels from here.
        if (view is not LootboxesView made)
            return;
        ILootboxesRepository lootboxes = servicesProvider.Require<ILootboxesRepository>();
        IInterpreter interpreter = servicesProvider.Require<IInterpreter>();
        foreach (LootboxType type in Enum.GetValues<LootboxType>())
            made.AddLootboxPanel(type, interpreter.Translate(lootboxes.GetLootboxTypeNameId(type)), lootboxes.GetLootboxResource(type));
    }
}
