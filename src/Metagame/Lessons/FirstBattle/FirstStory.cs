using Viruzurive.Common.Stores;

namespace Viruzurive.Metagame.Lessons.FirstBattle;

/// <summary>
/// The device remembers that the story after the first battle isn't told yet: whoever leaves the game in the midst of it hears it from the
/// start.
/// </summary>
public static class FirstStory
{
    private const string DueKey = "FIRST_STORY_DUE";

    public static bool IsDue(IPreferences preferences) => preferences.GetBool(DueKey);

    public static void SetDue(IPreferences preferences, bool isDue) => preferences.SetBool(DueKey, isDue);
}
