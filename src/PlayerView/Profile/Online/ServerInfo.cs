/*
 * Finds the game server's address while the game loads, and checks that the client isn't too old
 * for the server. ServerInfoLoader picks a provider by the settings, then registers the answer for
 * later steps or tells the player about maintenance. ProductionServerInfoProvider goes through its
 * pages and gathers the errors on the way, which the loader sends to support even when an address
 * was found in the end. MinClientVersionLoader asks the server itself, through the repeating call
 * in StartCalls. Both loaders answer through resultCallback: true to go on, false to stop.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Viruzurive.Core.Device;
using Viruzurive.Player.Online;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.PlayerView.Profile.Online;

/// <summary>The address of the game server, and whether the server works.</summary>
public interface IServerInfo
{
    bool available { get; }

    /// <summary>When the server will work again, as a text for the player.</summary>
    string availableSinceTime { get; }
    string addressJson { get; }
}

/// <param name="errorCode">0 when the server's address is known. The message may still describe an error on the way there.</param>
public delegate void ServerInfoReceivedDelegate(IServerInfo? info, int errorCode, string errorMessage);

public interface IServerInfoProvider
{
    void RequestServerInfo(ServerInfoReceivedDelegate? receivedCallback);
}

public sealed record ServerInfo(bool available, string availableSinceTime, string addressJson) : IServerInfo;

/// <param name="key">The key that the connection has to present.</param>
public sealed record NakamaServerAddress(string scheme, string host, int port, string key);

public sealed class NakamaServerAddressParser
{
    /// <exception cref="JsonException"/>
    public NakamaServerAddress Decode(string connectionParameters) => ServerAnswer.Read<NakamaServerAddress>(connectionParameters);
}

/// <summary>Always gives the address of the same server.</summary>
public sealed class LocalServerInfoProvider(string addressJson) : ObjectUnderProfiler, IServerInfoProvider
{
    /// <summary>
    /// Answers before it returns, whereas the provider that reads pages answers only after its
    /// requests.
    /// </summary>
    public void RequestServerInfo(ServerInfoReceivedDelegate? receivedCallback) =>
        receivedCallback?.Invoke(new ServerInfo(true, "", addressJson), 0, "");
}

/// <summary>Reads the server's address from a small web page. If no page can be read, it gives the default address.</summary>
/// <param name="pages">The addresses of the pages, in the order in which they are tried.</param>
public sealed class ProductionServerInfoProvider(IReadOnlyList<string> pages, string defaultServerConfig, IWebRequest request)
    : ObjectUnderProfiler,
        IServerInfoProvider
{
    public void RequestServerInfo(ServerInfoReceivedDelegate? receivedCallback) => TryPage(0, "", receivedCallback);

    /// <summary>
    /// Tries one page and, when that fails, calls itself with the next index, so a page is asked
    /// only after the one before it has failed. With two pages that both fail, the index runs 0, 1,
    /// 2; at 2 it equals the count, and the default address goes out with both errors in the
    /// message.
    /// </summary>
    private void TryPage(int index, string loadConfigErrors, ServerInfoReceivedDelegate? receivedCallback)
    {
        if (index == pages.Count)
        {
            // The code is 0 although no page could be read, because an address is known all the
            // same. The failures travel in the message, so that the caller can report them.
            receivedCallback?.Invoke(new ServerInfo(true, "", defaultServerConfig), 0, loadConfigErrors);
            return;
        }
        request.Send(pages[index], (success, response) =>
        {
            // A page is passed over for any of three reasons: the request failed, the text can't
            // be read as a Document, or its end date doesn't exist. The date has to be valid even
            // when no maintenance is active, since EndOf builds it in both cases.
            if (!success)
                TryPage(index + 1, $"{loadConfigErrors}Url index {index}\nError: {response}\n\n", receivedCallback);
            else if (!ServerAnswer.TryRead(response ?? "", out Document? document, out string fault) || !IsMoment(document.update))
                // The report leaves out the page's text, since that may hold the server's key.
                TryPage(index + 1, $"{loadConfigErrors}Url index {index}\nError:\n{fault}\n\n", receivedCallback);
            else
                receivedCallback?.Invoke(
                    new ServerInfo(!document.update.active, EndOf(document.update), document.server.ToJsonString()),
                    0,
                    loadConfigErrors
                );
        });
    }

    /// <summary>
    /// Keeps the DateTime constructor in EndOf from throwing. The order matters: DaysInMonth itself
    /// throws for a year or month out of range, so both are tested before it. For 30 February 2024
    /// the ranges hold, but DaysInMonth gives 29, and 30 &lt;= 29 fails.
    /// </summary>
    private static bool IsMoment(Maintenance update) =>
        update.end_year is >= 1 and <= 9999
        && update.end_month is >= 1 and <= 12
        && update.end_hour is >= 0 and <= 23
        && update.end_day >= 1
        && update.end_day <= DateTime.DaysInMonth(update.end_year, update.end_month);

    /// <summary>
    /// The page states the end in UTC, while the player reads it in the time zone and the short
    /// date format of his device. An end_hour of 14 is shown as four in the afternoon where local
    /// time is two hours ahead.
    /// </summary>
    private static string EndOf(Maintenance update) =>
        new DateTime(update.end_year, update.end_month, update.end_day, update.end_hour, 0, 0, DateTimeKind.Utc)
            .ToLocalTime()
            .ToString("g", CultureInfo.CurrentCulture);

    /// <summary>
    /// The server part stays a JsonObject because it is only handed on as text, in addressJson,
    /// without being interpreted here.
    /// </summary>
    private sealed record Document(Maintenance update, JsonObject server);

    private sealed record Maintenance(bool active, int end_year, int end_month, int end_day, int end_hour);
}

/// <summary>Finds the server, and tells the player when it is down for maintenance.</summary>
public sealed class ServerInfoLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    /// <summary>
    /// Runs again from the top when the player asks for another try, so settings and provider are
    /// fetched anew each time.
    /// </summary>
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        InstallationSettings settings = servicesProvider.Require<InstallationSettings>();
        IAnalyticsTracker tracker = servicesProvider.Require<IAnalyticsTracker>();
        IInterpreter interpreter = servicesProvider.Require<IInterpreter>();
        tracker.TrackDebugInfo(new Dictionary<string, object> { ["load_game"] = "server_config" });
        // The setting holds the page addresses separated by single spaces: "a b" gives two pages,
        // tried in that order, with serverAddress as the last resort. When the setting is empty,
        // serverAddress is used at once, without any web request.
        IServerInfoProvider provider =
            settings.serverInfoPages.Length > 0
                ? new ProductionServerInfoProvider(
                    settings.serverInfoPages.Split(' '),
                    settings.serverAddress,
                    servicesProvider.Require<IWebRequest>()
                )
                : new LocalServerInfoProvider(settings.serverAddress);
        provider.RequestServerInfo(
            (info, errorCode, errorMessage) =>
            {
                // Tracked on success too, where it reads "server_config_error 0".
                tracker.TrackDebugInfo(new Dictionary<string, object> { ["load_game"] = $"server_config_error {errorCode}" });
                if (errorCode != 0 || info is null)
                    servicesProvider
                        .Require<IQuestionDialog>()
                        .ShowQuestion($"{interpreter.Translate("default/ID_CANNOT_GET_SERVER_INFO")}(ERROR_NO: {errorCode})", again =>
                        {
                            // The new run answers resultCallback itself, so this one has to return
                            // without calling it; otherwise the caller would get two answers.
                            if (again)
                            {
                                LoadModeEntities(servicesProvider, resultCallback);
                                return;
                            }
                            servicesProvider.Report("Cannot access server config json", errorMessage);
                            resultCallback?.Invoke(false);
                        });
                else if (info.available)
                {
                    // Registered before resultCallback runs, so that whatever the callback starts
                    // can already find the address.
                    servicesProvider.Register(info, GameData.Common);
                    // There is a text here when some page failed but a later one, or the default,
                    // still gave an address. The player goes on without noticing, and support gets
                    // the list of failures.
                    if (errorMessage.Length > 0)
                        servicesProvider.Report("Cannot access server config json", errorMessage);
                    resultCallback?.Invoke(true);
                }
                else
                    servicesProvider
                        .Require<IMessageDialog>()
                        .ShowMessage(
                            string.Format(
                                CultureInfo.InvariantCulture,
                                interpreter.Translate("default/ID_SERVER_UNDER_UPDATE"),
                                info.availableSinceTime
                            ),
                            () => resultCallback?.Invoke(false)
                        );
            }
        );
    }
}

/// <summary>Asks players with a version that is too old to update the game.</summary>
public sealed class MinClientVersionLoader : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public const int CANNOT_GET_MIN_CLIENT_VERSION_ERROR = 2001;

    private const int TimeoutSeconds = 60;

    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback) =>
        servicesProvider.AskUntilAnswered(
            "get_min_client_version",
            new JsonObject { ["record_id"] = OperatingSystem.IsIOS() ? 1 : 2 },
            TimeoutSeconds,
            checkMultipleLogin: false,
            CANNOT_GET_MIN_CLIENT_VERSION_ERROR,
            answer =>
            {
                IGameVersion version = servicesProvider.Require<IGameVersion>();
                // An answer that can't be read counts as an empty version, and the check below
                // lets the player in with that. Only a readable version that is higher than the
                // current one stops him.
                string required = ServerAnswer.TryRead(answer, out Answer? read) ? read.version : "";
                if (required.Length == 0 || !version.Less(required))
                {
                    resultCallback?.Invoke(true);
                    return;
                }
                string message = string.Format(
                    CultureInfo.InvariantCulture,
                    servicesProvider.Require<IInterpreter>().Translate("default/ID_UPDATE_CLIENT"),
                    version.current,
                    required
                );
                servicesProvider
                    .Require<IMessageDialog>()
                    .ShowMessage(message, () =>
                    {
                        // The store page opens only if the settings name one. Loading ends with
                        // false either way, so an outdated client doesn't go on.
                        if (servicesProvider.Require<InstallationSettings>().storePage is { Length: > 0 } page)
                            servicesProvider.Require<IUrlOpener>().OpenUrl(page);
                        resultCallback?.Invoke(false);
                    });
            }
        );

    private sealed record Answer(string version = "");
}

internal static class StartCalls
{
    /// <summary>
    /// Builds a new sender for each report, so the installation settings, email sender, preferences
    /// and game version must be registered before the first problem is reported.
    /// </summary>
    public static void Report(this IGameServicesProvider services, string subject, string body) =>
        new SupportReportsSender(services).Send(subject, body);

    /// <summary>Repeats a call until the server answers. Each failure is shown to the player with its number first.</summary>
    public static void AskUntilAnswered(
        this IGameServicesProvider services,
        string call,
        JsonObject? arguments,
        int timeoutSeconds,
        bool checkMultipleLogin,
        int errorNumber,
        Action<string> answered
    ) =>
        services
            .Require<IGameServerRequest>()
            .Send(call, arguments?.ToJsonString() ?? "", timeoutSeconds, checkMultipleLogin, (success, answer) =>
            {
                // The caller isn't told about failures and there is no limit on tries: answered
                // runs once, on the first success. The message's callback sends the same call with
                // the same arguments, so the call has to be one that the server can receive twice,
                // in case it was handled but its answer got lost.
                if (success)
                    answered(answer);
                else
                    services
                        .Require<IMessageDialog>()
                        .ShowMessage(
                            $"{services.Require<IInterpreter>().Translate("default/ID_NO_INTERNET_CONNECTION")}(ERROR_NO: {errorNumber})",
                            () => services.AskUntilAnswered(call, arguments, timeoutSeconds, checkMultipleLogin, errorNumber, answered)
                        );
            });
}
