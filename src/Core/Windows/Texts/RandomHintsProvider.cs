/*
 * Chooses the hint once, in the constructor, and stores its number so that the next provider can
 * avoid it.
 */
using Viruzurive.Common.Chance;
using Viruzurive.Common.Stores;

namespace Viruzurive.Core.Windows.Texts;

public interface IHintsProvider
{
    event Action<string> OnHintChanged;

    string currentHintId { get; }
    void Update();
}

/// <summary>Chooses one hint, another one than the last time.</summary>
public sealed class RandomHintsProvider : ObjectUnderProfiler, IHintsProvider
{
    private const string LastHintKey = "LAST_HINT";

    public RandomHintsProvider(int hintsTotal, IPreferences preferences, RandomGenerator random)
    {
        // With nothing stored, last is 1, so the first choice among several hints is never 1.
        int last = preferences.GetInt(LastHintKey, 1),
            hint = 1;
        // With one hint or none there is no other to draw, so the loop is skipped and hint stays
        // 1.
        if (hintsTotal > 1)
            do hint = random.Get(1, hintsTotal + 1);
            while (hint == last);
        currentHintId = $"hints/ID_HINT_{hint}";
        preferences.SetInt(LastHintKey, hint);
    }

    /// <summary>Never raised: the hint stays as long as its provider.</summary>
    public event Action<string> OnHintChanged
    {
        add { }
        remove { }
    }

    public string currentHintId { get; }

    public void Update() { }
}
