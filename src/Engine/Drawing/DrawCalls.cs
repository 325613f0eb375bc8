namespace Viruzurive.Engine.Drawing;

/// <summary>
/// The draw calls that wait. A software renderer reads every texture of a call for each of its pixels, so each has only one. What is drawn
/// joins the first call of its texture after all that lies under it: the cards of a list make two calls, one for their pictures and one for
/// their letters.
/// </summary>
internal sealed class DrawCalls
{
    // For large plain pictures the shader that only colours is worth a call of its own.
    private const float WorthACall = 25_000;

    private readonly List<DrawCall> calls = [];

    public int Count { get; private set; }
    public DrawCall this[int index] => calls[index];

    /// <param name="tiles">The tiles that the new picture touches.</param>
    public DrawCall For(Texture texture, Reading reading, in Tiles tiles, float area, bool isPlain)
    {
        DrawCall call = Find(texture, reading, tiles, area, isPlain) ?? Begin(texture, reading);
        call.Take(tiles, area, isPlain);
        return call;
    }

    public void Clear() => Count = 0;

    private DrawCall? Find(Texture texture, Reading reading, in Tiles tiles, float area, bool isPlain)
    {
        DrawCall? found = null;
        for (int i = Count - 1; i >= 0; i--)
        {
            DrawCall call = calls[i];
            if (
                call.Texture == texture
                && call.Reading == reading
                && (call.IsPlain == isPlain || (isPlain ? area : call.Area) < WorthACall)
            )
                found = call;
            if (call.Touches(tiles))
                break;
        }
        return found;
    }

    private DrawCall Begin(Texture texture, Reading reading)
    {
        if (Count == calls.Count)
            calls.Add(new());
        DrawCall call = calls[Count++];
        call.Begin(texture, reading);
        return call;
    }
}
