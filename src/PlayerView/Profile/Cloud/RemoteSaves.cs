/*
 * Links the profile to a platform account and keeps its saved game up to date. LoadSave signs in,
 * reads the save and lets the profile adapter decide which profile stays; Flush writes, one save
 * at a time. Both check that the profile may belong to the signed-in account, and log out if not.
 * Two flags in the preferences outlive a run: one for a save that is still owed, one for whether
 * the profile can be relied on.
 */
using Viruzurive.Common.Stores;
using Viruzurive.PlayerView.Profile.Platform;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>
/// One saved game with the whole profile in it. It is read once, when the profile gets its account, and written ever after.
/// </summary>
public sealed class RemoteSaves : ObjectUnderProfiler, IRemoteSaves, IRemoteSavesFetchProgressListener
{
    private const string PendingFlushKey = "__RS_HPF_";
    private const string SynchronizedKey = "__RS_PSN_";
    private const string SearchLabel = "remote_saves/ID_SEARCH_FOR_SAVED_DATA_WAIT_SCREEN_LABEL";

    private readonly IPlatformSocialNetwork socialNetwork;
    private readonly IRemoteSavesProfileAdapter profileAdapter;
    private readonly IMessageDialog messageDialog;
    private readonly IQuestionDialog questionDialog;
    private readonly IWaitDialog waitDialog;
    private readonly IPreferences preferences;
    /// <summary>
    /// True from the start of a write until its callback; meanwhile Flush only notes that another
    /// save is needed.
    /// </summary>
    private bool waitingForFlushEnd;
    /// <summary>
    /// True while the sign-in begun by the constructor is unanswered, so that connectionLost
    /// doesn't report a loss too early.
    /// </summary>
    private bool waitingForFirstSignIn;

    public RemoteSaves(
        IPlatformSocialNetwork socialNetwork,
        IRemoteSavesProfileAdapter profileAdapter,
        IMessageDialog messageDialog,
        IQuestionDialog questionDialog,
        IWaitDialog waitDialog,
        IPreferences preferences
    )
    {
        (this.socialNetwork, this.profileAdapter, this.preferences) = (socialNetwork, profileAdapter, preferences);
        (this.messageDialog, this.questionDialog, this.waitDialog) = (messageDialog, questionDialog, waitDialog);
        // A profile without an account isn't signed in at the start; that waits for LoadSave.
        if (!profileAdapter.connectedToSocialNetworkAccount)
            return;
        waitingForFirstSignIn = true;
        // Runs without a wait dialog or messages. Both callbacks clear the flag, and after a
        // success a save left over from an earlier run is written.
        AuthenticateSocialNetwork(
            false,
            false,
            () =>
            {
                waitingForFirstSignIn = false;
                if (hasPendingFlush)
                    Flush();
            },
            () => waitingForFirstSignIn = false
        );
    }

    public bool available => socialNetwork.available;
    /// <summary>
    /// Needs both: a signed-in player whose profile has no account yet isn't activated.
    /// </summary>
    public bool activated => socialNetwork.loggedIn && profileAdapter.connectedToSocialNetworkAccount;
    public bool connectionLost => !waitingForFirstSignIn && !socialNetwork.loggedIn && profileAdapter.connectedToSocialNetworkAccount;
    public string cloudServiceName => socialNetwork.socialNetworkName;
    public string? userCloudAccountName => socialNetwork.socialUserName;

    public bool synchronizationCompleted
    {
        // True by default, so a profile that was never replaced counts as reliable.
        get => preferences.GetBool(SynchronizedKey, true);
        private set => preferences.SetBool(SynchronizedKey, value);
    }

    private bool hasPendingFlush
    {
        get => preferences.GetBool(PendingFlushKey);
        set => preferences.SetBool(PendingFlushKey, value);
    }

    /// <summary>
    /// The callback gets true only when the adapter has chosen the remote profile. A failed
    /// sign-in, a refused account, an unreadable save or a profile that already has an account
    /// gives false.
    /// </summary>
    public void LoadSave(bool notifyWhenNoRemoteSave, bool resolveConflict, RemoteSaveLoadedDelegate? loadedCallback)
    {
        if (socialNetwork.loggedIn)
            Request();
        else
            AuthenticateSocialNetwork(true, true, Request, () => loadedCallback?.Invoke(false));

        void Request() => RequestSavedData(notifyWhenNoRemoteSave, resolveConflict, loadedCallback);
    }

    public void RestoreConnectionWithCloud(RemoteSavesConnectionRestoredDelegate? restoredCallback)
    {
        // Nothing to restore, so the caller goes on at once. Otherwise the callback follows
        // success and failure alike, and the caller must check connectionLost to tell them apart.
        if (!connectionLost)
        {
            restoredCallback?.Invoke();
            return;
        }
        AuthenticateSocialNetwork(
            true,
            true,
            () =>
            {
                Flush();
                restoredCallback?.Invoke();
            },
            () => restoredCallback?.Invoke()
        );
    }

    public void Flush()
    {
        // Returns before the pending flag is touched, so a save that was owed stays owed until
        // somebody signs in.
        if (!socialNetwork.loggedIn)
            return;
        // A call during a write sets the flag, any other clears it, since the write below includes
        // all changes so far. If two more calls come during one write, its success starts a single
        // further write.
        hasPendingFlush = waitingForFlushEnd;
        if (waitingForFlushEnd)
            return;
        if (!profileAdapter.CanConnectTo(socialNetwork.socialUserId))
        {
            socialNetwork.Logout();
            return;
        }
        // Set before the write starts, so that even a callback that runs at once finds the flag
        // set and clears it.
        waitingForFlushEnd = true;
        // A failed write leaves the save owed but isn't repeated at once, which would loop while
        // the service is down. The next Flush, or the sign-in at the next start, tries again.
        socialNetwork.WriteRemoteSaves(profileAdapter.ToBinary(), success =>
        {
            waitingForFlushEnd = false;
            if (!success)
                hasPendingFlush = true;
            else if (hasPendingFlush)
                Flush();
        });
    }

    public void SavesChunksQuantityReceived(int chunksTotal) { }

    public void SaveChunkDownloaded(int chunksReadyTotal, int chunksTotal) { }

    private void AuthenticateSocialNetwork(
        bool notifyLoginFailedReason,
        bool showWaitDialog,
        Action? successLoginCallback,
        Action? failedLoginCallback
    )
    {
        if (showWaitDialog)
            waitDialog.OpenWith(SearchLabel);
        // Leads to one of the two callbacks. An account that the profile can't connect to counts
        // as a failure even though the login worked. After a failed login the player may try again
        // as often as he likes, but only if notifyLoginFailedReason is set.
        socialNetwork.Login(
            (loggedIn, _, socialUserId) =>
            {
                if (showWaitDialog)
                    waitDialog.Close();
                if (loggedIn && profileAdapter.CanConnectTo(socialUserId))
                    successLoginCallback?.Invoke();
                else if (loggedIn)
                    RefuseAccount(notifyLoginFailedReason, failedLoginCallback);
                else if (notifyLoginFailedReason)
                    questionDialog.ShowQuestionId("remote_saves/ID_CANNOT_AUTHENTICATE_SOCIAL_NETWORK", tryAgain =>
                    {
                        if (tryAgain)
                            AuthenticateSocialNetwork(notifyLoginFailedReason, showWaitDialog, successLoginCallback, failedLoginCallback);
                        else
                            failedLoginCallback?.Invoke();
                    });
                else
                    failedLoginCallback?.Invoke();
            }
        );
    }

    // The profile belongs to somebody else's account, and is never connected to a second one.
    private void RefuseAccount(bool notify, Action? refusedCallback)
    {
        socialNetwork.Logout();
        if (notify)
            messageDialog.ShowMessageId("remote_saves/ID_CANNOT_CONNECT_PROFILE_WITH_SOCIAL_ACCOUNT", refusedCallback);
        else
            refusedCallback?.Invoke();
    }

    private void RequestSavedData(bool notifyWhenNoRemoteSave, bool resolveConflict, RemoteSaveLoadedDelegate? loadedCallback)
    {
        // The account was settled earlier, so the remote save isn't read again and can't replace
        // the profile; it is only written.
        if (profileAdapter.connectedToSocialNetworkAccount)
        {
            Flush();
            loadedCallback?.Invoke(false);
            return;
        }
        waitDialog.OpenWith(SearchLabel);
        // TryApplyRemoteSave is only reached when the reading succeeded. It returns true for a
        // refused account too, because it has then already taken care of the callback.
        socialNetwork.ReadRemoteSave(this, (success, chunks) =>
        {
            waitDialog.Close();
            if (success && TryApplyRemoteSave(chunks, notifyWhenNoRemoteSave, resolveConflict, loadedCallback))
                return;
            socialNetwork.Logout();
            questionDialog.ShowQuestionId("remote_saves/ID_CANNOT_READ_REMOTE_SAVE_FIRST_LAUNCH", tryAgain =>
            {
                // Repeating goes through LoadSave and thus signs in again if needed. After a
                // refusal, success tells the cases apart: true means the save was read but is
                // damaged, so replacing it is offered; false means it couldn't be read, and it is
                // left alone.
                if (tryAgain)
                    Repeat();
                else if (success)
                    ReplaceDamagedSave(Repeat, () => loadedCallback?.Invoke(false));
                else
                    loadedCallback?.Invoke(false);
            });
        });

        void Repeat() => LoadSave(notifyWhenNoRemoteSave, resolveConflict, loadedCallback);
    }

    /// <summary>Offers to replace a damaged saved game, since it would otherwise block every later save.</summary>
    private void ReplaceDamagedSave(Action replacedCallback, Action refusedCallback) =>
        questionDialog.ShowQuestionId("remote_saves/ID_REPLACE_DAMAGED_SAVE", accepted =>
        {
            if (accepted)
                socialNetwork.DeleteRemoteSave(_ => replacedCallback());
            else
                refusedCallback();
        });

    /// <returns>False when the saved profile is damaged.</returns>
    private bool TryApplyRemoteSave(
        IReadOnlyList<IRemoteSaveChunk>? chunks,
        bool notifyWhenNoRemoteSave,
        bool resolveConflict,
        RemoteSaveLoadedDelegate? loadedCallback
    )
    {
        // Checked again because the account may have changed while the save was being read.
        if (socialNetwork.socialUserId is not { } userId || !profileAdapter.CanConnectTo(userId))
        {
            RefuseAccount(true, () => loadedCallback?.Invoke(false));
            return true;
        }
        // Stays false until the adapter reports its choice, which may take as long as the player
        // thinks about it.
        synchronizationCompleted = false;
        try
        {
            profileAdapter.InitializeFrom(chunks, userId, notifyWhenNoRemoteSave, resolveConflict, remoteSavesSelected =>
            {
                // Writes the chosen profile to the account, whichever side won.
                Flush();
                synchronizationCompleted = true;
                loadedCallback?.Invoke(remoteSavesSelected);
            });
            return true;
        }
        catch (InvalidDataException damaged)
        {
            Log.Error("RemoteSaves.TryApplyRemoteSave ~ the saved profile can't be read", damaged);
            // The adapter throws before it changes anything, so the present profile can be relied
            // on again.
            synchronizationCompleted = true;
            return false;
        }
    }
}
