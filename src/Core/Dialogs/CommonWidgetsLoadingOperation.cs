/*
 * Loads the shared windows in a chain, so that no two loads overlap. Perform starts the first load
 * and then yields until running is cleared. The callback of a load registers the new widget, adds
 * to the progress and starts the next load; when the queue is empty, LoadNext clears running. A
 * missing template raises OnFailed and starts no further load.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Windows.Indicators;
using Viruzurive.Core.Windows.Touch;

namespace Viruzurive.Core.Dialogs;

/// <summary>Makes the windows that the whole game shares, one after another.</summary>
public sealed class CommonWidgetsLoadingOperation : ObjectUnderProfiler, ILoadingOperation
{
    /// <summary>Each window adds this part of the operation's progress.</summary>
    private const int ProgressParts = 7;

    private readonly IGameServicesProvider servicesProvider;
    private readonly GameData gameDataSection;
    private readonly float progressFactor;
    /// <summary>
    /// The loads still to be started, in order. They are taken out as they start, so a second
    /// Perform has nothing left to load.
    /// </summary>
    private readonly Queue<Action> left;
    private bool running;

    public CommonWidgetsLoadingOperation(IGameServicesProvider servicesProvider, GameData gameDataSection, float progressFactor)
    {
        (this.servicesProvider, this.gameDataSection, this.progressFactor) = (servicesProvider, gameDataSection, progressFactor);
        UIComponentsLocator locator = new();
        left = new([
            () => Load<MessageDialog>(locator.messageDialogLocation),
            () => Load<QuestionDialog>(locator.questionDialogLocation),
            () => Load<InputDialog>(locator.inputDialogLocation),
            () => Load<WaitDialog>(locator.waitDialogLocation),
            () => Load<NoConnectionIndicator>(locator.noConnectionIndicatorLocation),
            () => Load<InfoWidget>(locator.infoWidgetLocation),
            () => Load<TooltipWidget>(locator.tooltipLocation),
            () => Load<MultipleLoginIndicator>(locator.multipleLoginIndicator),
            () => Load<ConfirmationDialog>(locator.confirmationDialog, TeachWord),
            () => Load<ProgressDialog>(locator.progressDialog),
        ]);
    }

    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        // Must come before LoadNext: with an empty queue that clears the flag at once, and setting
        // it afterwards would keep the loop waiting for ever.
        running = true;
        LoadNext();
        while (running)
            yield return null;
    }

    private void LoadNext()
    {
        if (left.TryDequeue(out Action? load))
            load();
        else
            running = false;
    }

    private void Load<T>(ComponentLocator location, Action<T>? made = null)
        where T : Component =>
        new PrefabLoader<T>(location.path, servicesProvider.Require<IAssetsProvider>(location.bundle)).Load(template =>
        {
            if (template is null)
            {
                Log.Error($"Cannot find common widget prefab in bundle {location.bundle} at {location.path}");
                OnFailed?.Invoke();
                return;
            }
            T widget = template.Instantiate(servicesProvider.Require<Transform>(SubsystemIdentity.UI_MANAGER));
            // Registered before the made callback and the next load, so both can already find the
            // widget among the services.
            servicesProvider.Register(widget, gameDataSection);
            servicesProvider.Require<IProgressIndicator>().progress += progressFactor / ProgressParts;
            made?.Invoke(widget);
            LoadNext();
        });

    /// <summary>
    /// Translates the word once, when the dialog is made, so an IInterpreter has to be registered
    /// by then.
    /// </summary>
    private void TeachWord(ConfirmationDialog dialog) =>
        dialog.SetConfirmWord(servicesProvider.Require<IInterpreter>().Translate("settings/ID_CLEAR_PROGRESS_CONFIRMATION"));
}
