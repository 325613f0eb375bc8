/*
 * Works on the opacity of single letters. Created keeps the label's alpha as their ceiling,
 * SetText hides the new letters and starts Appear, and that starts one FadeIn for each letter that
 * isn't a space. AnimateHide stops these routines first, as they would raise the letters again.
 * The routines read Letters anew after each wait, so they act on the text that the label has then.
 */
namespace Viruzurive.Core.Windows.Texts;

/// <summary>Lets a text appear letter by letter, and fades it away as a whole.</summary>
public sealed class TextFadingEffect : Component
{
    private byte defaultAlpha;

    public float characterFadeInTime { get; init; }
    public float timeBetweenCharacters { get; init; }

    private ITextLabel Label => Get<ITextLabel>();
    private Span<Letter> Letters => Label.block.letters;

    public void SetText(string text)
    {
        Label.text = text;
        foreach (ref Letter letter in Letters)
            letter.Opacity = 0;
        StartRoutine(Appear());
    }

    /// <summary>Fades the text out, or hides it at once when the duration isn't above 0.</summary>
    public void AnimateHide(float duration, Action? onHidingComplete)
    {
        StopAllRoutines();
        if (duration > 0)
        {
            StartRoutine(FadeOut(duration, onHidingComplete));
            return;
        }
        foreach (ref Letter letter in Letters)
            letter.Opacity = 0;
        onHidingComplete?.Invoke();
    }

    // The label keeps its colour and shows it letter by letter.
    protected override void Created()
    {
        // Must be read before the colour's alpha becomes 1; 0.5 is kept as 127.
        defaultAlpha = (byte)(Label.color.W * byte.MaxValue);
        Label.color = Label.color with { W = 1 };
        foreach (ref Letter letter in Letters)
            letter.Opacity = 0;
    }

    private IEnumerator Appear()
    {
        yield return Wait.EndOfFrame;
        for (int i = 0; i < Letters.Length; i++)
        {
            if (Letters[i].IsSpace)
                continue;
            StartRoutine(FadeIn(i));
            yield return Wait.Seconds(timeBetweenCharacters);
        }
    }

    private IEnumerator FadeIn(int index)
    {
        for (float remaining = characterFadeInTime; remaining > 0; )
        {
            yield return Wait.EndOfFrame;
            remaining -= world.time.delta;
            if (index >= Letters.Length)
                yield break; // another text has come
            // With a ceiling of 200 and 0.1 of 0.4 seconds remaining, the opacity is 150. The
            // clamp absorbs the last frame's overshoot, so the letter ends at 200.
            Letters[index].Opacity = (byte)(defaultAlpha * (1 - Math.Clamp(remaining / characterFadeInTime, 0, 1)));
        }
    }

    private IEnumerator FadeOut(float duration, Action? onHidingComplete)
    {
        for (float remaining = duration; remaining > 0; )
        {
            yield return Wait.EndOfFrame;
            remaining -= world.time.delta;
            // Only a limit: a letter that had reached 40 stays there until the limit falls below
            // it, instead of flashing up.
            byte most = (byte)(defaultAlpha * Math.Clamp(remaining / duration, 0, 1));
            foreach (ref Letter letter in Letters)
                letter.Opacity = Math.Min(letter.Opacity, most);
        }
        onHidingComplete?.Invoke();
    }
}
