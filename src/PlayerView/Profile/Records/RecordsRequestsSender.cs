/*
 * Asks a game server for a table and passes the parsed records to the callback. GetRecordsTable
 * sends the table's id as JSON behind the wait dialog, and Read turns the answer into records
 * through the parser. A failed request and an unreadable answer both end as null, which
 * TopPlayersList takes for an error, unlike an empty list.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Viruzurive.Player.Online;

namespace Viruzurive.PlayerView.Profile.Records;

/// <summary>Takes the tables of records from a game server.</summary>
public sealed class RecordsRequestsSender(IGameServerRequest request, ITopPlayersListParser listParser, IWaitDialog waitDialog)
    : ObjectUnderProfiler,
        IRecordsRequestsSender
{
    private const int TimeoutSeconds = 15;

    public void GetRecordsTable(string tableId, TopPlayersListLoadedDelegate? loadedCallback)
    {
        waitDialog.Open();
        // JsonObject escapes the id, so quotes in it can't break the JSON.
        string arguments = new JsonObject { ["t"] = tableId }.ToJsonString();
        request.Send("get_top_players_list", arguments, TimeoutSeconds, true, (success, responseJson) =>
        {
            waitDialog.Close();
            loadedCallback?.Invoke(success ? Read(responseJson) : null);
        });
    }

    private IReadOnlyList<IPlayerRecordInfo>? Read(string table)
    {
        try
        {
            return listParser.Decode(table);
        }
        catch (JsonException wrong)
        {
            Log.Warning($"RecordsRequestsSender ~ the table can't be read [{wrong.Message}]");
            return null;
        }
    }
}
