namespace Viruzurive.Game.Tools.Sheets;

public enum SpreadsheetQuery
{
    Other,
    AllTables,
}

/// <summary>Receives the query, the names of the tables, and each table as JSON, in the same order.</summary>
public delegate void SpreadsheetResponseDelegate(
    SpreadsheetQuery query,
    IReadOnlyList<string> objTypeNames,
    IReadOnlyList<string> jsonData
);

/// <summary>A service that keeps tables on the net. Its address and its key are settings of whoever connects one.</summary>
public interface ISpreadsheetService
{
    /// <summary>Raised for every answer. All callers share this event, so they also get the answers to others.</summary>
    event SpreadsheetResponseDelegate OnResponse;

    void RequestAllTables(string spreadsheetId, bool isRuntime);
}

/// <summary>Brings all tables of a spreadsheet, for tools that take them into the content.</summary>
public abstract class ExternalData(string spreadsheetId, ISpreadsheetService service) : ObjectUnderProfiler
{
    private Action<IReadOnlyList<string>>? onDataLoadedCallback;

    /// <summary>Whether the game asks, not a tool.</summary>
    protected abstract bool isRuntime { get; }

    public void LoadData(Action<IReadOnlyList<string>> onDataLoadedCallback)
    {
        this.onDataLoadedCallback = onDataLoadedCallback;
        service.OnResponse += OnDataLoaded;
        service.RequestAllTables(spreadsheetId, isRuntime);
    }

    // The first answer ends the waiting, even if it belongs to another query.
    private void OnDataLoaded(SpreadsheetQuery query, IReadOnlyList<string> objTypeNames, IReadOnlyList<string> jsonData)
    {
        service.OnResponse -= OnDataLoaded;
        if (query == SpreadsheetQuery.AllTables)
            onDataLoadedCallback?.Invoke(jsonData);
    }
}

public sealed class ExternalDataRuntime(string spreadsheetId, ISpreadsheetService service) : ExternalData(spreadsheetId, service)
{
    protected override bool isRuntime => true;
}

/// <summary>Where the tables of sounds are kept.</summary>
public sealed record SoundsSpreadsheetInfoProvider(string spreadsheetID);
