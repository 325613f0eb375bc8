/*
 * Maps the names of account calls to handlers that work on an AccountsFolder. Answering wraps each
 * handler: it reads the arguments, runs the handler and either gives its JSON or refuses the call.
 * The handlers keep no state of their own; they find the profile through User, which follows the
 * device's current binding. Calls that bind a device or link a social account therefore change
 * which profile the later calls read and write.
 */
using System.Text.Json.Nodes;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;

namespace Viruzurive.Server.Accounts;

/// <summary>Server calls about accounts: sessions, the stored profile, and which device or social account it belongs to.</summary>
/// <param name="caller">The device that is asking.</param>
public sealed class AccountCalls(AccountsFolder accounts, Func<string> caller) : ObjectUnderProfiler, IServerCalls
{
    /// <summary>
    /// Pages are addressed by the number of entries to skip, not by a page number. For 250 entries,
    /// n = 0, 100 and 200 give 100, 100 and 50, and n = 300 gives an empty array.
    /// </summary>
    private const int PageLength = 100;
    private const string NothingToConvert = """{"converted":false}""";

    /// <summary>
    /// The list is built anew at each read, but the device and its profile are looked up only when
    /// a call runs.
    /// </summary>
    public IEnumerable<(string name, ServerCall call)> calls =>
        [
            ("get_min_client_version", Answering(static _ => """{"version":"0"}""")),
            ("get_new_session_token", Answering(_ => new JsonObject { ["session_id"] = accounts.BeginSession(User) }.ToJsonString())),
            (
                "check_session_expired",
                Answering<Session>(asked => new JsonObject { ["expired"] = !accounts.IsCurrent(User, asked.session_id) }.ToJsonString())
            ),
            ("read_collection", Answering<Page>(ReadPage)),
            ("read_collection_custom", Answering<Page>(ReadPage)),
            ("write_progress", Answering<Dictionary<string, Dictionary<string, string>>>(Write)),
            ("write_progress_custom", Answering<Dictionary<string, Dictionary<string, string>>>(Write)),
            (
                "clear_progress",
                Answering<NamedSections>(asked => Clear(asked.collections.Trim('(', ')').Split(',').Select(static name => name.Trim('\''))))
            ),
            ("clear_progress_custom", Answering<Sections>(asked => Clear(asked.collections))),
            // Calls that convert or synchronise older forms of accounts. This server has only ever had one form, so they do nothing.
            ("storage_convert_native_to_custom", Answering(static _ => NothingToConvert)),
            ("user_convert_city_name", Answering(static _ => "")),
            ("storage_denormalize_city_name", Answering(static _ => "")),
            ("pvp_set_test_user_flag", Answering(static _ => "")),
            ("storage_sync_profiles", Answering(static _ => "")),
            ("connect_user_and_device", Answering<OldUser>(asked => Adopt(asked.old_user_id))),
            (
                "create_empty_profile_for_user_account",
                Answering(_ =>
                {
                    // CreateUser also binds the device, so from here on User is the new profile.
                    accounts.CreateUser(caller());
                    return "";
                })
            ),
            (
                "get_account_social_network_id",
                Answering(_ => accounts.FindSocialId(User) is { } id ? new JsonObject { ["id"] = id }.ToJsonString() : "")
            ),
            (
                "get_social_account_profile",
                Answering<Social>(asked => accounts.FindUserOf(asked.social_id) is { } user && user != User ? DescribeProfile(user) : "")
            ),
            (
                "update_account_social_network_id",
                Answering<Social>(asked =>
                {
                    // Link gives up the profile's earlier social account: if the profile had s1
                    // and now gets s2, s1 is left with an empty value, which FindUserOf reads as
                    // no profile.
                    accounts.Link(User, asked.social_id);
                    return "";
                })
            ),
            (
                "restore_user_profile",
                Answering<Social>(asked =>
                {
                    // An unknown social account is a normal answer and not a refusal, and the
                    // device keeps its profile.
                    if (accounts.FindUserOf(asked.social_id) is not { } user)
                        return """{"restored":false}""";
                    accounts.Bind(caller(), user);
                    return """{"restored":true}""";
                })
            ),
            (
                "connect_user_and_social_network",
                Answering<Social>(asked =>
                {
                    // A social account with a profile brings the device over to it. Otherwise the
                    // account gets a newly created profile, not the one that the device had
                    // before.
                    if (accounts.FindUserOf(asked.social_id) is { } user)
                        accounts.Bind(caller(), user);
                    else
                        accounts.Link(accounts.CreateUser(caller()), asked.social_id);
                    return "";
                })
            ),
            (
                "replace_user_social_account",
                Answering<Choice>(asked =>
                {
                    // A player may only choose between his own profiles: the one of this device and the one of the social account.
                    if (asked.selected_id != User && asked.selected_id != accounts.FindUserOf(asked.social_id))
                        return null;
                    // With profile A on the device and B on the social account, choosing A takes
                    // the account away from B, and choosing B moves the device to it. Choosing
                    // some other profile C has been refused above.
                    accounts.Bind(caller(), asked.selected_id);
                    accounts.Link(asked.selected_id, asked.social_id);
                    return "";
                })
            ),
        ];

    /// <summary>
    /// Even a call that only reads can write to the disk here, because FindUser creates and saves a
    /// profile for a device that it doesn't know.
    /// </summary>
    private string User => accounts.FindUser(caller());

    /// <param name="answer">Makes the reply's JSON from the arguments; null refuses the call.</param>
    private static ServerCall Answering(Func<string, string?> answer)
    {
        return Answer;

        IEnumerator Answer(string args, ServerReply reply)
        {
            // Only null refuses. An empty string is a valid reply, which many calls use to say
            // that they are done or found nothing. If the handler throws, for instance because the
            // folder can't be saved, neither reply is sent.
            if (answer(args) is { } json)
                reply.Give(json);
            else
                reply.Refuse();
            // Nothing is waited for; the statement makes this method an iterator, so the handler
            // runs when the routine is first advanced and not when it is created.
            yield break;
        }
    }

    /// <summary>
    /// Arguments that can't be read as T become null and so refuse the call before the handler
    /// runs.
    /// </summary>
    private static ServerCall Answering<T>(Func<T, string?> answer)
        where T : class => Answering(args => ServerAnswer.TryRead(args, out T? asked) ? answer(asked) : null);

    private string ReadPage(Page asked) =>
        new JsonArray([
            .. accounts
                .Read(User, asked.c)
                .Skip(asked.n)
                .Take(PageLength)
                .Select(static pair => (JsonNode)new JsonObject { ["key"] = pair.Key, ["value"] = pair.Value }),
        ]).ToJsonString();

    /// <summary>
    /// The outer key is the section and the inner one the entry. Entries that aren't named keep
    /// their values, and everything is saved once at the end.
    /// </summary>
    private string Write(Dictionary<string, Dictionary<string, string>> sections)
    {
        accounts.Write(User, sections);
        return "";
    }

    /// <summary>
    /// Deletes whole sections, unlike Write, which works on single entries.
    /// </summary>
    private string Clear(IEnumerable<string> sections)
    {
        accounts.Clear(User, sections);
        return "";
    }

    /// <summary>
    /// The profile must have had a session and have no device or social account, so one that is
    /// still bound to the calling device is refused too.
    /// </summary>
    private string? Adopt(string user)
    {
        if (!accounts.IsFree(user))
            return null; // a name alone is no proof: somebody else's stays his
        accounts.Bind(caller(), user);
        return "";
    }

    /// <summary>
    /// Gives defaults for what the profile lacks: an empty city name, and 0 gold when the entry is
    /// missing or isn't a number that fits an int.
    /// </summary>
    private string DescribeProfile(string user) =>
        new JsonObject
        {
            ["user_id"] = user,
            ["city_name"] = accounts.Read(user, "user_info").GetValueOrDefault("UCN", ""),
            ["city_level"] = new HeroesStorage(accounts.Read(user, HeroesStorage.STORAGE_ID), new EmptyDisk()).GetAllHeroesLevel(),
            ["gold_total"] = int.TryParse(accounts.Read(user, "purse").GetValueOrDefault(CurrencyIds.Gold), out int gold) ? gold : 0,
        }.ToJsonString();

    private sealed record Session(string session_id);

    private sealed record Page(string c, int n);

    /// <summary>
    /// The sections come as one string: ('purse','user_info') loses its brackets, is split at the
    /// comma and stripped of quotes, which gives purse and user_info.
    /// </summary>
    private sealed record NamedSections(string collections);

    private sealed record Sections(string[] collections);

    private sealed record OldUser(string old_user_id);

    private sealed record Social(string social_id);

    private sealed record Choice(string social_id, string selected_id, string rejected_id);
}
