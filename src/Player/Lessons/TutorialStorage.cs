using Viruzurive.Common.Stores;
using Viruzurive.Core.Lessons;
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Lessons;

public sealed class TutorialStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        ITutorialStorage
{
    public const string STORAGE_ID = "tutorial";
    public const string LAST_SCENARIO_OF_MAIN_TUTORIAL = "HEAL_ALL_HEROES";

    public event Action<string>? OnCompletedScenarioAdded;

    /// <summary>Marks the main tutorial as completed for a new player. To be called before the profile is loaded.</summary>
    public static void LearnAll(IPreferences preferences)
    {
        string key = LocalDisk.GetCollectionKey(STORAGE_ID);
        if (preferences.GetMap(key).Count == 0)
            preferences.SetInMap(key, "SC_" + LAST_SCENARIO_OF_MAIN_TUTORIAL, "1");
    }

    public string activeScenario
    {
        get => GetKey("TAS", "");
        set => SetKey("TAS", value);
    }
    public string activeScenarioStep
    {
        get => GetKey("TASS", "");
        set => SetKey("TASS", value);
    }
    public bool mainTutorialCompleted => isTutorialMissing || ScenarioCompleted(LAST_SCENARIO_OF_MAIN_TUTORIAL);

    /// <summary>Whether the game runs without a tutorial. The main one then counts as completed, but that isn't saved.</summary>
    public bool isTutorialMissing { private get; set; }

    public bool ScenarioCompleted(string scenarioId) => GetFlag("SC_" + scenarioId);

    public void SetScenarioCompleted(string scenarioId)
    {
        SetFlag("SC_" + scenarioId, true);
        OnCompletedScenarioAdded?.Invoke(scenarioId);
    }

    public void ResetScenario(string scenarioId) => SetFlag("SC_" + scenarioId, false);

    public void SetScenarioInPendingState(string scenarioId, bool pending) => SetFlag("PS_" + scenarioId, pending);

    public bool IsScenarioInPendingState(string scenarioId) => GetFlag("PS_" + scenarioId, true);
}
