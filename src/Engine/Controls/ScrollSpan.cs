namespace Viruzurive.Engine.Controls;

/// <summary>One direction of a scroll view: where the window begins, how long it is, and the same of the content behind it.</summary>
internal readonly record struct ScrollSpan(float Window, float WindowLength, float Content, float ContentLength)
{
    private const float Nothing = .001f;
    private const float Stiffness = .55f;

    /// <summary>
    /// Measures one direction. Content that is shorter than the window counts as long as the window; the pivot says at which end the
    /// missing length is added.
    /// </summary>
    public static ScrollSpan Of(float window, float windowLength, float content, float contentLength, float pivot)
    {
        float missing = windowLength - contentLength;
        return missing <= 0
            ? new(window, windowLength, content, contentLength)
            : new(window, windowLength, content - missing * pivot, windowLength);
    }

    public float Hidden => ContentLength - WindowLength;

    /// <summary>Where the window stands on the content, 0 at its lower end and 1 at its upper one.</summary>
    public float Position =>
        Hidden <= Nothing
            ? Window > Content
                ? 1
                : 0
            : (Window - Content) / Hidden;

    /// <summary>How far the content would have to move so that no empty room is seen.</summary>
    public float Missing
    {
        get
        {
            float below = Window - Content,
                above = Window + WindowLength - Content - ContentLength;
            return below < -Nothing ? below
                : above > Nothing ? above
                : 0;
        }
    }

    /// <summary>How much less a pull moves the content, the farther it is beyond its end.</summary>
    public float Stretched(float beyond) =>
        (1 - 1 / (MathF.Abs(beyond) * Stiffness / WindowLength + 1)) * WindowLength * MathF.Sign(beyond);
}
