using Viruzurive.Common.Stores;

namespace Viruzurive.Player.Adventures;

/// <summary>Remembers how long ago each type of adventure last came.</summary>
public interface IAdventureTypesStorage
{
    /// <summary>The number of adventures of all types since the game was installed on this device.</summary>
    int adventuresSelectedTotal { get; set; }

    /// <summary>The value of <see cref="adventuresSelectedTotal"/> when this type came last.</summary>
    int GetTypeSelectedTotal(AdventureType type);
    void SetTypeSelectedTotal(AdventureType type, int selectedTimesTotal);
}

/// <summary>Which stories were told, the oldest first.</summary>
public interface IAdventureStaticTextsUsageStorage
{
    IReadOnlyList<string> GetUsedStaticTexts(AdventureType type, int warmodeChapterIndex);
    void ClearUsedStaticTexts(AdventureType type, int warmodeChapterIndex);
    void AddUsedStaticText(AdventureType type, int warmodeChapterIndex, string text);
}

/// <summary>Remembers which words filled the gaps in the stories, the oldest first.</summary>
public interface IAdventureStaticTextsParamsUsageStorage
{
    IReadOnlyList<string> GetUsedStaticTextsParams(AdventureType type, int warmodeChapterIndex, string adventureTaskTextId, int paramIndex);
    void ClearUsedStaticTextsParams(AdventureType type, int warmodeChapterIndex, string adventureTaskTextId, int paramIndex);
    void AddUsedStaticTextParam(AdventureType type, int warmodeChapterIndex, string adventureTaskTextId, int paramIndex, string text);
}

/// <summary>
/// What the device remembers of adventures. It isn't part of the profile, so it stays when the player moves to another device.
/// </summary>
public sealed class AdventuresModeLocalStorage(IPreferences preferences)
    : ObjectUnderProfiler,
        IAdventureTypesStorage,
        IAdventureStaticTextsUsageStorage,
        IAdventureStaticTextsParamsUsageStorage
{
    private const string TotalKey = "ADV_ST";

    public int adventuresSelectedTotal
    {
        get => preferences.GetInt(TotalKey);
        set => preferences.SetInt(TotalKey, value);
    }

    public int GetTypeSelectedTotal(AdventureType type) => preferences.GetInt($"ADV_{type}");

    public void SetTypeSelectedTotal(AdventureType type, int selectedTimesTotal) => preferences.SetInt($"ADV_{type}", selectedTimesTotal);

    public IReadOnlyList<string> GetUsedStaticTexts(AdventureType type, int warmodeChapterIndex) =>
        Read(TextsKey(type, warmodeChapterIndex));

    public void ClearUsedStaticTexts(AdventureType type, int warmodeChapterIndex) =>
        preferences.Delete(TextsKey(type, warmodeChapterIndex));

    public void AddUsedStaticText(AdventureType type, int warmodeChapterIndex, string text) =>
        Add(TextsKey(type, warmodeChapterIndex), text);

    public IReadOnlyList<string> GetUsedStaticTextsParams(
        AdventureType type,
        int warmodeChapterIndex,
        string adventureTaskTextId,
        int paramIndex
    ) => Read(ParamsKey(adventureTaskTextId, paramIndex));

    public void ClearUsedStaticTextsParams(AdventureType type, int warmodeChapterIndex, string adventureTaskTextId, int paramIndex) =>
        preferences.Delete(ParamsKey(adventureTaskTextId, paramIndex));

    public void AddUsedStaticTextParam(
        AdventureType type,
        int warmodeChapterIndex,
        string adventureTaskTextId,
        int paramIndex,
        string text
    ) => Add(ParamsKey(adventureTaskTextId, paramIndex), text);

    private static string TextsKey(AdventureType type, int chapter) => $"ADV_T_{type}_{chapter}";

    private static string ParamsKey(string text, int index) => $"ADV_TP_{text}_{index}";

    private string[] Read(string key) => preferences.GetText(key).Split(',');

    private void Add(string key, string item) => preferences.SetText(key, $"{preferences.GetText(key)},{item}");
}
