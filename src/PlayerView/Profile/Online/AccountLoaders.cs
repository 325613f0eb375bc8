/*
 * Signs the player in and brings his account and his unsent changes up to date. Each loader does
 * one job and calls back with true when the next may start; none of them calls back with false,
 * since a failure leads to another try, a question or the end of the game. They share their state
 * through the preferences, which hold the session id, the user id and marks for finished steps.
 * When the device turns to another profile, SessionReload restarts the game instead of letting the
 * chain go on.
 */
using System.Text.Json.Nodes;
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Player.Online;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.PlayerView.Profile.Online;

/// <summary>Signs the player in to the game server, and tries again until it succeeds.</summary>
public sealed class AuthenticationLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public const int CANNOT_AUTHENTICATE = 2002;

    /// <summary>
    /// After a refusal the message's callback calls this method again with the same resultCallback,
    /// so the chain waits here until the server accepts the player.
    /// </summary>
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback) =>
        servicesProvider
            .Require<IGameServer>()
            .Authenticate(
                (authenticated, reason) =>
                {
                    if (authenticated)
                    {
                        resultCallback?.Invoke(true);
                        return;
                    }
                    Log.Warning($"AuthenticationLoader.LoadModeEntities ~ the server lets nobody in [{reason}]");
                    servicesProvider
                        .Require<IMessageDialog>()
                        .ShowMessage(
                            $"{servicesProvider.Require<IInterpreter>().Translate("default/ID_NO_INTERNET_CONNECTION")}(ERROR_NO: {CANNOT_AUTHENTICATE})",
                            () => LoadModeEntities(servicesProvider, resultCallback)
                        );
                }
            );
}

/// <summary>Stores the id by which the server knows the player. It runs last, since the account may have just been created.</summary>
public sealed class UserIdLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        // Copies the server's id as it is at this moment, so the player must already be signed in.
        servicesProvider
            .Require<IPreferences>()
            .SetText(CachedUserIdProvider.UserId, servicesProvider.Require<IGameServer>().gameServerUserId);
        resultCallback?.Invoke(true);
    }
}

/// <summary>Restores the profile of a player who used to sign in with another account on this device.</summary>
public sealed class DeviceUserAccountLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public const int CANNOT_RECONNECT_USER_PROFILE_DATA = 5001;

    private const string OldUserId = "OSUID";
    private const int TimeoutSeconds = 20;

    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        IPreferences preferences = servicesProvider.Require<IPreferences>();
        string oldUserId = preferences.GetText(OldUserId);
        // There is nothing to restore when the flag is true, when it isn't stored, since true is
        // the default, or when no old id is kept. Only a stored false together with an old id
        // leads to the server call.
        if (preferences.GetBool(AuthenticationPolicies.AUTH_POLICY_KEY, defaultValue: true) || oldUserId.Length == 0)
        {
            Forget();
            resultCallback?.Invoke(true);
            return;
        }
        // On this path resultCallback isn't called, because the game is reloaded instead.
        servicesProvider.AskUntilAnswered(
            "connect_user_and_device",
            new() { ["old_user_id"] = oldUserId },
            TimeoutSeconds,
            checkMultipleLogin: true,
            CANNOT_RECONNECT_USER_PROFILE_DATA,
            _ =>
            {
                // Must come before the reload, which stores the server's id only when no id is
                // there yet.
                preferences.SetText(CachedUserIdProvider.UserId, oldUserId);
                // Forgotten only after the answer: if the game is closed earlier, both keys remain
                // and the next start asks again.
                Forget();
                servicesProvider.ReloadWithNewSession();
            }
        );

        // With the flag deleted, GetBool gives its default of true, so the next start skips the
        // restoring.
        void Forget()
        {
            preferences.Delete(AuthenticationPolicies.AUTH_POLICY_KEY);
            preferences.Delete(OldUserId);
        }
    }
}

/// <summary>Upgrades accounts of older versions, step by step.</summary>
public sealed class PostAuthenticationEntitiesLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public const int CANNOT_CONVERT_USER_PROFILE_TO_CUSTOM_STORAGE = 4001;
    public const int CANNOT_SYNC_PROFILES = 4002;
    public const int CANNOT_CONVERT_CITY_NAME = 4003;
    public const int CANNOT_SET_TEST_USER_FLAG = 4004;
    public const int CANNOT_DENORMALIZE_CITY_NAME = 4005;

    /// <summary>
    /// These keys mark steps already done on this device. Renaming one would make its call run
    /// again for players who have finished it.
    /// </summary>
    private const string CityNameConverted = "CNCTNF",
        CityNameDenormalized = "UCNDFP";
    private const int TimeoutSeconds = 60,
        ClientGeneration = 2;

    /// <summary>
    /// Each step starts from the answer to the one before: convert the storage, merge an earlier
    /// profile if there is one, convert the city name, set the test flag, denormalize the city
    /// name, call back. The first and the test flag have no mark of their own and are asked on
    /// every run.
    /// </summary>
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        IPreferences preferences = servicesProvider.Require<IPreferences>();
        string earlierProfile = servicesProvider.Require<IGameServer>().previousSessionAuthId;
        Ask("storage_convert_native_to_custom", null, CANNOT_CONVERT_USER_PROFILE_TO_CUSTOM_STORAGE, answer =>
        {
            // An answer that can't be read counts as not converted, and the stored session id is
            // then kept.
            if (ServerAnswer.TryRead(answer, out Conversion? conversion) && conversion.converted)
                preferences.Delete(GameServerSession.SessionId);
            if (earlierProfile.Length == 0)
                ConvertCityName();
            else
                Ask(
                    "storage_sync_profiles",
                    new() { ["profile_id"] = earlierProfile, ["custom_storage"] = "true" },
                    CANNOT_SYNC_PROFILES,
                    _ =>
                    {
                        // The stored session id is dropped after synchronizing too, before the
                        // city name is dealt with.
                        preferences.Delete(GameServerSession.SessionId);
                        ConvertCityName();
                    }
                );
        });

        // With the first mark set, the chain goes straight to the test flag; with both set, that
        // is the only call made here.
        void ConvertCityName() =>
            Once(CityNameConverted, "user_convert_city_name", CANNOT_CONVERT_CITY_NAME, () =>
                Ask(
                    "pvp_set_test_user_flag",
                    new() { ["is_test_user"] = "false", ["gcv"] = ClientGeneration },
                    CANNOT_SET_TEST_USER_FLAG,
                    _ =>
                        Once(CityNameDenormalized, "storage_denormalize_city_name", CANNOT_DENORMALIZE_CITY_NAME, () =>
                            resultCallback?.Invoke(true)
                        )
                )
            );

        // The mark is set after the answer and before the next step, so a game closed in between
        // repeats the call instead of skipping it.
        void Once(string doneKey, string call, int errorNumber, Action next)
        {
            if (preferences.GetBool(doneKey))
                next();
            else
                Ask(call, null, errorNumber, _ =>
                {
                    preferences.SetBool(doneKey, true);
                    next();
                });
        }

        void Ask(string call, JsonObject? arguments, int errorNumber, Action<string> answered) =>
            servicesProvider.AskUntilAnswered(call, arguments, TimeoutSeconds, checkMultipleLogin: false, errorNumber, answered);
    }

    private sealed record Conversion(bool converted = false);
}

/// <summary>Sends the changes that the game couldn't send before it was last closed.</summary>
public sealed class FlushedDataLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        FlushedServerDataCache cache = new(servicesProvider.Require<IPreferences>());
        // A new session doesn't continue the old one, so the changes kept from before are dropped
        // unsent.
        if (!servicesProvider.Require<IGameServerSession>().notNew)
        {
            cache.Clear();
            resultCallback?.Invoke(true);
            return;
        }
        ServerCustomStorageWriter writer = new(servicesProvider.Require<IGameServerRequest>(), cache);
        // Subscribed before Flush, as the writer may report within that call. The handler stays
        // attached, so the result of a later try by AskPlayer arrives here as well.
        writer.OnDataFlushed += success =>
        {
            if (success)
                resultCallback?.Invoke(true);
            else
                AskPlayer(servicesProvider, writer, cache);
        };
        writer.Flush();
    }

    /// <summary>
    /// Lets the player choose after a failed flush. Yes flushes again with the same writer, whose
    /// event brings him back here on another failure; no reports the problem and leaves the game
    /// without calling resultCallback.
    /// </summary>
    private static void AskPlayer(IGameServicesProvider servicesProvider, ServerStorageWriter writer, FlushedServerDataCache cache) =>
        servicesProvider
            .Require<IQuestionDialog>()
            .ShowQuestion(
                $"{servicesProvider.Require<IInterpreter>().Translate("default/ID_CANNOT_FLUSH_PROFILES")}<br><br>UserID: {new CachedUserIdProvider(servicesProvider.Require<IPreferences>()).gameServerUserId}",
                again =>
                {
                    if (again)
                    {
                        writer.Flush();
                        return;
                    }
                    // Only the sections' names are reported: their contents are private.
                    servicesProvider.Report(
                        "Cannot flush user profile",
                        $"Sections: {string.Join(", ", cache.Peek() is { } batch ? JsonNode.Parse(batch)!.AsObject().Select(static section => section.Key) : [])}"
                    );
                    // The cache isn't cleared before leaving, so the unsent changes aren't
                    // discarded here.
                    servicesProvider.Require<IGameStarter>().LeaveGame();
                }
            );
}

internal static class SessionReload
{
    /// <summary>Restarts the game with the profile that the server now has for this device.</summary>
    public static void ReloadWithNewSession(this IGameServicesProvider services)
    {
        IPreferences preferences = services.Require<IPreferences>();
        // Removed before the restart, so that the new run doesn't find the id of the old session.
        preferences.Delete(GameServerSession.SessionId);
        // The id is stored so that a returning player isn't treated as a new one.
        if (!preferences.Has(CachedUserIdProvider.UserId))
            preferences.SetText(CachedUserIdProvider.UserId, services.Require<IGameServer>().gameServerUserId);
        // Comes last, since the restarted game reads the ids changed above.
        services.Require<IGameStarter>().ReloadGame(GameRegime.CityBuilder);
    }
}
