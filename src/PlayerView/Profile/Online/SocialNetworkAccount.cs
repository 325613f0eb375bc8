/*
 * Links the player's profile to his account in a social network, and unlinks it.
 * SocialNetworkAccount picks the direction by whether the network has a user name. To link, the
 * connect routine asks the player, signs in to the network and passes the user id to
 * SocialNetworkAccountConnector, which asks the server whether that account has a profile already.
 * To unlink, the disconnect routine asks for confirmation, and SocialNetworkAccountDisconnector
 * has the server create an empty profile. Replacing or leaving a profile ends in a reload of the
 * game rather than in a callback.
 */
using System.Text.Json.Nodes;
using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Profile.Accounts;

namespace Viruzurive.PlayerView.Profile.Online;

public delegate void SocialNetworkConnectedDelegate(bool success);

public delegate void SocialNetworkAccountConnectionResultDelegate(bool connected);

/// <summary>The network in which a phone's owner has an account. A desktop has none.</summary>
public interface ISocialNetwork
{
    string networkName { get; }
    void Connect(SocialNetworkConnectedDelegate? connectedCallback);

    /// <summary>The id of the player in the network; none while nobody is signed in.</summary>
    string? userId { get; }
    string? userName { get; }
    void Disconnect();
}

/// <summary>Ties the game's profile to the player's account, or unties it.</summary>
public sealed class SocialNetworkAccount(
    ISocialNetwork? socialNetwork,
    IConnectSocialNetworkAccountRoutine connectAccountRoutine,
    IDisconnectSocialNetworkAccountRoutine disconnectAccountRoutine
) : ObjectUnderProfiler, ISocialNetworkAccount
{
    public string networkName => socialNetwork?.networkName ?? "";
    public string? userName => socialNetwork?.userName;

    /// <summary>
    /// The callback runs only after a link that needed no reload. Unlinking, a refusal, a failure
    /// or a missing network leave it uncalled, so a caller must not wait for it.
    /// </summary>
    public void SwitchState(bool silent, SocialNetworkAccountStateSwitchedDelegate? switchedCallback)
    {
        if (socialNetwork is null)
            return;
        // A user name is taken as the sign that the account is linked, so the same button press
        // unlinks in that case.
        if (!string.IsNullOrEmpty(userName))
            disconnectAccountRoutine.Start();
        else
            connectAccountRoutine.Start(silent, connected =>
            {
                if (connected)
                    switchedCallback?.Invoke();
            });
    }
}

public interface IConnectSocialNetworkAccountRoutine
{
    /// <param name="silent">Whether to skip the question, because the player has already been asked.</param>
    void Start(bool silent, SocialNetworkAccountConnectionResultDelegate? connectedCallback);
}

public sealed class ConnectSocialNetworkAccountRoutine(
    ISocialNetwork socialNetwork,
    ISocialNetworkAccountConnector socialNetworkAccountConnector,
    IQuestionDialog questionDialog,
    IWaitDialog waitDialog
) : ObjectUnderProfiler, IConnectSocialNetworkAccountRoutine
{
    public void Start(bool silent, SocialNetworkAccountConnectionResultDelegate? connectedCallback)
    {
        if (silent)
            Connect(connectedCallback);
        else
            ConnectIfWanted("settings/ID_CONNECT_SOCIAL_NETWORK_QUESTION", connectedCallback);
    }

    /// <summary>
    /// Asks and, on yes, connects. On no the routine just ends, without calling connectedCallback.
    /// </summary>
    private void ConnectIfWanted(string questionId, SocialNetworkAccountConnectionResultDelegate? connectedCallback) =>
        questionDialog.ShowQuestionId(questionId, yes =>
        {
            if (yes)
                Connect(connectedCallback);
        });

    private void Connect(SocialNetworkAccountConnectionResultDelegate? connectedCallback)
    {
        waitDialog.Open();
        socialNetwork.Connect(success =>
        {
            // Closed before the result is looked at, because a failure leads to a question, and
            // the connector opens the dialog again for its own calls.
            waitDialog.Close();
            // A sign-in that succeeds but gives no id counts as failed, since the server call
            // needs the id. The question leads back to Connect, so the player can try as often as
            // he likes and leaves by answering no.
            if (!success || socialNetwork.userId is not { } userId)
                ConnectIfWanted("settings/ID_CANNOT_AUTHENTICATE_SOCIAL_NETWORK", connectedCallback);
            else
                socialNetworkAccountConnector.ConnectSocialNetworkAccount(userId, connected =>
                {
                    // Undoes the sign-in when the server has no link to go with it. SwitchState
                    // judges by the network's user name, so a sign-in left over would make the
                    // next press try to unlink.
                    if (!connected)
                        socialNetwork.Disconnect();
                    connectedCallback?.Invoke(connected);
                });
        });
    }
}

public interface IDisconnectSocialNetworkAccountRoutine
{
    void Start();
}

public sealed class DisconnectSocialNetworkAccountRoutine(
    IConfirmationDialog confirmationDialog,
    ISocialNetworkAccountDisconnector accountDisconnector
) : ObjectUnderProfiler, IDisconnectSocialNetworkAccountRoutine
{
    public void Start() =>
        confirmationDialog.Show(
            "settings/ID_CONFIRM_SOCIAL_NETWORK_DISCONNECT_HEADER",
            "settings/ID_CONFIRM_SOCIAL_NETWORK_DISCONNECT_MESSAGE",
            confirmed =>
            {
                if (confirmed)
                    accountDisconnector.DisconnectGameProfileFromSocialNetwork();
            }
        );
}

public interface ISocialNetworkAccountConnector
{
    void ConnectSocialNetworkAccount(string actualSocialNetworkId, SocialNetworkAccountConnectionResultDelegate? resultCallback);
}

/// <summary>Links the profile on the server. When the account has another one already, the player chooses which he keeps.</summary>
public sealed class SocialNetworkAccountConnector(
    IGameServerRequest gameServerRequest,
    IProfileSelector profileSelector,
    IGameServicesProvider services,
    IMessageDialog messageDialog,
    IWaitDialog waitDialog,
    IDeviceIdProvider deviceIdProvider
) : ObjectUnderProfiler, ISocialNetworkAccountConnector
{
    /// <summary>
    /// Needs one or two more calls after the first. The result is true after a plain link, and
    /// false when the player picks no profile or a call fails. After a replaced profile there is no
    /// result, because the game reloads with a new session.
    /// </summary>
    public void ConnectSocialNetworkAccount(string actualSocialNetworkId, SocialNetworkAccountConnectionResultDelegate? resultCallback)
    {
        waitDialog.Open();
        Send("get_social_account_profile", [], profile =>
        {
            // An empty answer means that the account has no profile yet, so the current one can be
            // linked without a question. Anything else is the account's profile, which the
            // selector shows to the player.
            if (profile.Length == 0)
                Send("update_account_social_network_id", [], _ =>
                {
                    waitDialog.Close();
                    resultCallback?.Invoke(true);
                });
            else
            {
                waitDialog.Close();
                profileSelector.Show(profile, true, (selected, selectedId, rejectedId) =>
                {
                    // Nothing has been changed on the server up to here, so giving up only needs
                    // the result false, which makes the connect routine sign out of the network.
                    if (!selected)
                        resultCallback?.Invoke(false);
                    else
                        Send(
                            "replace_user_social_account",
                            [("selected_id", selectedId), ("rejected_id", rejectedId), ("device_id", deviceIdProvider.deviceId)],
                            _ => services.ReloadWithNewSession()
                        );
                });
            }
        });

        // Adds the system and the network id to each call, so callers pass only what is special to
        // theirs: the replacing call ends up with os, social_id, selected_id, rejected_id and
        // device_id. A failure at any step is handled here and ends the whole attempt, so answered
        // deals only with success.
        void Send(string call, (string Name, string? Value)[] more, Action<string> answered)
        {
            JsonObject arguments = new() { ["os"] = SocialCalls.System, ["social_id"] = actualSocialNetworkId };
            foreach ((string name, string? value) in more)
                arguments[name] = value;
            gameServerRequest.Send(call, arguments.ToJsonString(), SocialCalls.TimeoutSeconds, true, (success, answer) =>
            {
                if (success)
                {
                    answered(answer);
                    return;
                }
                waitDialog.Close();
                messageDialog.ShowMessageId("settings/ID_SOCIAL_NETWORK_CONNECTION_FAILED", () => resultCallback?.Invoke(false));
            });
        }
    }
}

public interface ISocialNetworkAccountDisconnector
{
    void DisconnectGameProfileFromSocialNetwork();
}

/// <summary>Unlinks the profile from the account. The account keeps the profile, and the player begins a new one on this device.</summary>
public sealed class SocialNetworkAccountDisconnector(
    ISocialNetwork socialNetwork,
    IGameServerRequest serverRequest,
    IGameServicesProvider services,
    IDeviceIdProvider deviceIdProvider,
    IWaitDialog waitDialog
) : ObjectUnderProfiler, ISocialNetworkAccountDisconnector
{
    public void DisconnectGameProfileFromSocialNetwork()
    {
        waitDialog.Open();
        serverRequest.Send(
            "create_empty_profile_for_user_account",
            new JsonObject { ["device_id"] = deviceIdProvider.deviceId }.ToJsonString(),
            SocialCalls.TimeoutSeconds,
            true,
            (success, _) =>
            {
                waitDialog.Close();
                // Signs out before either reload starts, since the reload takes over from there.
                socialNetwork.Disconnect();
                if (success)
                    services.ReloadWithNewSession();
                else
                    services.Require<IGameStarter>().ReloadGame(GameRegime.CityBuilder); // a new session would drop what waits for the server
            }
        );
    }
}

/// <summary>Suggests linking an account at certain levels of the town.</summary>
public sealed class ConnectSocialNetworkAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    ITutorialStorage tutorialStorage,
    ISocialNetworkAccount account,
    IQuestionDialog questionDialog,
    ICityLevelProvider cityLevelProvider,
    IUserInfoStorage userInfoStorage,
    IGameConfig gameConfig
) : MetagameAutoEvent(widgetsStatusProvider)
{
    /// <summary>
    /// Each way through has to end in one call of OnEventShown, also when there is nothing to show.
    /// </summary>
    protected override void RunEvent()
    {
        int level = cityLevelProvider.currentCityLevel,
            last = userInfoStorage.lastSocialNetworkConnectionSuggestionCityLevel;
        // Suggests only if a mark was reached since the last suggestion. With marks 5 and 10, a
        // last level of 5 and a current level of 12, mark 10 fits (10 > 5 and 10 <= 12). The
        // stored level then becomes 12, so neither mark fits again. Passing several marks at once
        // gives a single suggestion.
        if (
            !tutorialStorage.mainTutorialCompleted
            || account.userName is not null
            || !gameConfig.socialNetworkSuggestionCityLevels.Any(mark => mark > last && mark <= level)
        )
        {
            OnEventShown();
            return;
        }
        // Stored before the player answers, so a no counts as well and he isn't asked again for
        // the same mark.
        userInfoStorage.lastSocialNetworkConnectionSuggestionCityLevel = level;
        questionDialog.ShowQuestionId("settings/ID_CONNECT_SOCIAL_ACCOUNT_AUTO_EVENT", yes =>
        {
            // Silent, because the yes just given replaces the connect routine's own first
            // question.
            if (yes)
                account.SwitchState(true, null);
            OnEventShown(); // nothing calls back when no link comes about
        });
    }
}

internal static class SocialCalls
{
    public const int TimeoutSeconds = 20;

    /// <summary>
    /// Every system other than Android is sent as "ios".
    /// </summary>
    public static readonly string System = OperatingSystem.IsAndroid() ? "android" : "ios";
}
