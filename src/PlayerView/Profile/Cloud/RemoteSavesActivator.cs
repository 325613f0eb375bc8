/*
 * Asks the player where to keep his saves and connects remote saves if he agrees. Callers check
 * shouldPerformActivationRequest first, then pass a callback that is called at once if remote
 * saves are already active.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Profile.Cloud;

public delegate void RemoteSavesActivationRequestCompletedDelegate();

public interface IRemoteSavesActivator
{
    bool shouldPerformActivationRequest { get; }
    void RequestRemoteSavesActivation(RemoteSavesActivationRequestCompletedDelegate? completedCallback);
}

/// <summary>Suggests to the player that he should keep his saves in an account too.</summary>
public sealed class RemoteSavesActivator(
    ISaveTypeSelector savesTypeSelector,
    IRemoteSaves remoteSaves,
    IReadOnlyList<IRemoteSavesActivationCondition> remoteSavesActivationConditions,
    IUserInfoStorage userInfoStorage
) : ObjectUnderProfiler, IRemoteSavesActivator
{
    /// <summary>
    /// One satisfied condition is enough, but the other three checks must all hold; a profile that
    /// already has an account id is never asked.
    /// </summary>
    public bool shouldPerformActivationRequest =>
        !remoteSaves.activated
        && remoteSaves.available
        && userInfoStorage.socialNetworkUserId.Length == 0
        && remoteSavesActivationConditions.Any(condition => condition.satisfied);

    public void RequestRemoteSavesActivation(RemoteSavesActivationRequestCompletedDelegate? completedCallback)
    {
        if (remoteSaves.activated)
        {
            completedCallback?.Invoke();
            return;
        }
        savesTypeSelector.Show(localOnly =>
        {
            // The time is saved whichever answer was given, so a refusal counts as having been
            // asked too.
            foreach (IRemoteSavesActivationCondition condition in remoteSavesActivationConditions)
                if (condition.satisfied)
                    condition.SaveSatisfiedTime();
            // The callback gets no result: callers learn only that the request is over.
            if (localOnly)
                completedCallback?.Invoke();
            else
                remoteSaves.LoadSave(false, true, _ => completedCallback?.Invoke());
        });
    }
}
