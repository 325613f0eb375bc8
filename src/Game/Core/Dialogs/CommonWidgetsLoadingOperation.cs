/*
 * Brings up the shared dialogs in a nested chain: each one is instantiated, registered and counted
 * as progress before the next load starts. Perform starts the chain and then yields frame by frame
 * until the last callback clears the running flag. A missing template raises OnFailed and ends the
 * chain there, so Perform keeps yielding and its caller has to stop it, as DataLoader and
 * PerformUntilFailed do.
 */
using System.Collections;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Logging;
using Viruzurive.Engine.Objects;
using Viruzurive.Game.Core.Assets;
using Viruzurive.Game.Core.Device;
using Viruzurive.Game.Core.Loading;
using Viruzurive.Game.Core.Services;
using Viruzurive.Game.Core.Windows;

namespace Viruzurive.Game.Core.Dialogs;

/// <summary>Makes the dialogs that the whole game shares, one after another.</summary>
public sealed class CommonWidgetsLoadingOperation(IGameServicesProvider servicesProvider, GameData gameDataSection, float progressFactor)
    : ObjectUnderProfiler, ILoadingOperation
{
    /// <summary>Each dialog adds this part of the operation's progress.</summary>
    private const int ProgressParts = 7;

    private readonly UIComponentsLocator componentsLocator = new();
    private bool running;

    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        // Set before the first Load: if the loaders answered at once, setting it later would
        // overwrite the false of the last callback and Perform would never end.
        running = true;
        Load<MessageDialog>(componentsLocator.messageDialogLocation, () =>
            Load<QuestionDialog>(componentsLocator.questionDialogLocation, () =>
                Load<InputDialog>(componentsLocator.inputDialogLocation, () =>
                    Load<WaitDialog>(componentsLocator.waitDialogLocation, () =>
                        Load<InfoWidget>(componentsLocator.infoWidgetLocation, () =>
                            Load<ConfirmationDialog>(componentsLocator.confirmationDialog, () =>
                            {
                                string word = servicesProvider.Require<IInterpreter>().Translate("settings/ID_CLEAR_PROGRESS_CONFIRMATION");
                                // The dialog can be required here because Load registers the
                                // instance before it calls back.
                                servicesProvider.Require<ConfirmationDialog>().SetConfirmWord(word);
                                Load<ProgressDialog>(componentsLocator.progressDialog, () => running = false);
                            }))))));
        while (running) yield return null;
    }

    private void Load<T>(ComponentLocator location, Action loadedCallback) where T : Widget =>
        new PrefabLoader<T>(location.path, servicesProvider.Require<IAssetsProvider>(location.bundle)).Load(template =>
        {
            if (template is null)
            {
                Log.Error($"Cannot find common widget prefab in bundle {location.bundle} at {location.path}");
                OnFailed?.Invoke();
                return;
            }
            servicesProvider.Register(template.Instantiate(servicesProvider.Require<Transform>(SubsystemIdentity.UI_MANAGER)), gameDataSection);
            // With a progressFactor of 0.7 each dialog adds 0.1, and the seven together add the
            // whole 0.7.
            servicesProvider.Require<IProgressIndicator>().progress += progressFactor / ProgressParts;
            loadedCallback();
        });
}
