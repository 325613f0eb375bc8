/*
 * Decides at load time which profile a device with a social network plays. A newly created profile
 * is offered the restoring of an old one; any other has the social id that the server holds for it
 * compared with the account signed in here. Both paths start in LoadModeEntities and end in one of
 * three ways: the callback gets true, the game reloads with a new session, or the player is led to
 * leave the game. The local functions share the callback, the services and the network, and reach
 * the server through Repeat or Send.
 */
using System.Text.Json.Nodes;
using Viruzurive.Core.Device;
using Viruzurive.Player.Online;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.PlayerView.Profile.Online;

/// <summary>
/// Checks whether the account that is signed in on this device still owns the profile. If not, the player continues with the profile of the
/// new account.
/// </summary>
/// <param name="socialNetwork">The network of the account on this device; none on a device without one.</param>
public sealed class SocialNetworkUserAccountLoader(ISocialNetwork? socialNetwork) : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    private const int CannotCreateProfile = 6001;

    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        // Without a network there is no account to compare, so the current profile is entered at
        // once and the server isn't asked.
        if (socialNetwork is null)
        {
            resultCallback?.Invoke(true);
            return;
        }
        CachedUserIdProvider user = new(servicesProvider.Require<Common.Stores.IPreferences>());
        if (user.profileJustCreated)
            servicesProvider.Require<IQuestionDialog>().ShowQuestionId("settings/ID_FIRST_QUESTION", OfferOldProfile);
        else
            Repeat("get_account_social_network_id", [], answer =>
                Compare(ServerAnswer.TryRead(answer, out Account? account) ? account.id : "")
            );

        // A yes needs both a connection and a server that reports the profile as restored; only
        // then does the game reload. Otherwise the player is told that nothing was found and keeps
        // the new profile.
        void OfferOldProfile(bool hasPlayedBefore)
        {
            if (!hasPlayedBefore)
                resultCallback?.Invoke(true);
            else
                socialNetwork.Connect(success =>
                {
                    if (!success)
                        TellNothingFound();
                    else
                        Repeat("restore_user_profile", [("device_id", Device()), ("social_id", socialNetwork.userId)], answer =>
                        {
                            if (ServerAnswer.TryRead(answer, out Restoration? restoration) && restoration.restored)
                                servicesProvider.ReloadWithNewSession();
                            else
                            {
                                // Undoes the sign-in made for this offer, so that the profile
                                // isn't entered with an account that it wasn't restored from.
                                socialNetwork.Disconnect();
                                TellNothingFound();
                            }
                        });
                });
        }

        void TellNothingFound() =>
            servicesProvider
                .Require<IMessageDialog>()
                .ShowMessageId("settings/ID_PREVIOUS_SAVE_NOT_FOUND", () => resultCallback?.Invoke(true));

        // An empty id, which also stands for an unreadable answer, means that there is nothing to
        // compare. If the server holds "A" and the device has "A", play goes on; if the device has
        // "B", the server is told of "B" and the game reloads.
        void Compare(string socialId)
        {
            if (socialId.Length == 0)
                resultCallback?.Invoke(true);
            else
                socialNetwork.Connect(success =>
                {
                    if (!success)
                        EnterWithoutSocialNetwork();
                    else if (socialNetwork.userId == socialId)
                        resultCallback?.Invoke(true);
                    else
                        Repeat("connect_user_and_social_network", [("social_id", socialNetwork.userId), ("device_id", Device())], _ =>
                            Switch("another account")
                        );
                });
        }

        // Uses Send and not Repeat, so a failure is reported to the player. The result callback
        // isn't called on either branch: success reloads, and failure hands LeaveGame to the
        // dialog.
        void EnterWithoutSocialNetwork() => Send("create_empty_profile_for_user_account", [("device_id", Device())], (success, _) =>
            {
                if (success)
                    Switch("new empty profile");
                else
                    servicesProvider
                        .Require<IMessageDialog>()
                        .ShowMessage(
                            $"{servicesProvider.Require<IInterpreter>().Translate("default/ID_NO_INTERNET_CONNECTION")}(ERROR_NO: {CannotCreateProfile})",
                            servicesProvider.Require<IGameStarter>().LeaveGame
                        );
            });

        // The report doesn't name the social accounts, since their ids are private.
        void Switch(string target)
        {
            // Reports before the reload, while the user id still belongs to the profile being
            // left.
            servicesProvider.Report("Account switch.", $"User {user.gameServerUserId} has changed social network id to {target}.");
            servicesProvider.ReloadWithNewSession();
        }

        string Device() => servicesProvider.Require<IDeviceIdProvider>().deviceId;

        // Sends the same call again after each failure, so the answered action runs only on
        // success and its callers need no error branch.
        void Repeat(string call, (string Name, string? Value)[] more, Action<string> answered) => Send(call, more, (success, answer) =>
            {
                if (success)
                    answered(answer);
                else
                    Repeat(call, more, answered);
            });

        void Send(string call, (string Name, string? Value)[] more, GameServerResponseReceivedDelegate answered)
        {
            // Builds one flat object: a "device_id" of "d1" gives "os" and "device_id":"d1". A
            // repeated name overwrites the earlier value, and a null value is written as JSON
            // null.
            JsonObject arguments = new() { ["os"] = SocialCalls.System };
            foreach ((string name, string? value) in more)
                arguments[name] = value;
            servicesProvider.Require<IGameServerRequest>().Send(call, arguments.ToJsonString(), SocialCalls.TimeoutSeconds, true, answered);
        }
    }

    /// <summary>
    /// The empty default id makes Compare go on with the current profile.
    /// </summary>
    private sealed record Account(string id = "");

    private sealed record Restoration(bool restored = false);
}
