/*
 * Runs a short loading of its own, asks the player, and reports through one callback whether a new
 * game starts. Perform registers empty services and starts Load; Load runs the operations in turn
 * and then hands the view to Ask. Every outcome ends in HandleRequestResponseReceived, which
 * clears the loaded sections before it calls back. A failure counts as a new game, so the start
 * isn't held up.
 */
using Viruzurive.Core.Device;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Profile.Loading;
using Viruzurive.PlayerView.Profile.Offline;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>
/// Asks at the very first start whether to continue an old game. It only loads what the question needs, and releases it after the answer.
/// </summary>
public sealed class ContinueOldGameRequest : ObjectUnderProfiler
{
    /// <summary>
    /// Set by Perform and emptied when the result is reported, so one request reports once at most.
    /// </summary>
    private Action<bool>? completedCallback;
    private IGameServicesProvider? services;

    /// <param name="action">The argument tells whether a new game starts.</param>
    public void Perform(IGameServicesProvider servicesProvider, Action<bool> action)
    {
        (services, completedCallback) = (servicesProvider, action);
        servicesProvider.Register(new EmptyCityLevelProvider(), GameData.Common);
        servicesProvider.Register(new EmptyCurrenciesRepository(), GameData.Common);
        servicesProvider.Register(new EmptySeller(), GameData.Common);
        servicesProvider.Require<ICoroutineStarter>().StartCoroutine(Load(servicesProvider), null);
    }

    private IEnumerator Load(IGameServicesProvider servicesProvider)
    {
        ILoadingOperation[] operations =
        [
            new OfflineClientLoadingOperation(servicesProvider, 0),
            new CommonWidgetsLoadingOperation(servicesProvider, GameData.Common, 0),
            new ProfileLoadingOperation(servicesProvider, 0),
            new ClientModeLoaderExecutionOperation(servicesProvider, _ => new RemoteSavesLoader(false), 0),
        ];
        bool failed = false;
        foreach (ILoadingOperation operation in operations)
        {
            // Waits for each operation before the next one starts; a failure sets the flag, and
            // the remaining operations are skipped.
            yield return operation.PerformUntilFailed(() => failed = true);
            if (!failed)
                continue;
            HandleRequestResponseReceived(true);
            yield break;
        }
        new ContinueGameRequestViewLoader(new("Metagame/UI/Widgets/ContinueGameRequestView"), servicesProvider).LoadView(Ask);
    }

    private void Ask(IContinueGameRequestView? view)
    {
        // Without a view nobody can answer, so this ends like a failed loading.
        if (view is null)
        {
            HandleRequestResponseReceived(true);
            return;
        }
        view.OnContinueGameWaySelected += Answer;
        view.Show();

        void Answer(bool startNewGame)
        {
            // Unsubscribing first means that a second click can't start a second answer. To
            // continue, the account's save is loaded without a conflict question. The result is
            // then inverted: a replaced profile (true) reports false, no new game, while a failed
            // sign-in (false) reports true.
            view.OnContinueGameWaySelected -= Answer;
            view.Destroy();
            if (startNewGame)
                HandleRequestResponseReceived(true);
            else
                services!
                    .Require<IRemoteSaves>()
                    .LoadSave(true, false, userProfileReplaced => HandleRequestResponseReceived(!userProfileReplaced));
        }
    }

    private void HandleRequestResponseReceived(bool startNewGame)
    {
        Action<bool>? callback = completedCallback;
        completedCallback = null;
        // Clearing comes before the callback, so whatever it loads next doesn't meet the services
        // of this request.
        foreach (GameData section in (ReadOnlySpan<GameData>)[GameData.CityBuilder, GameData.Metagame, GameData.Common])
            services!.Clear(section);
        callback?.Invoke(startNewGame);
    }
}
