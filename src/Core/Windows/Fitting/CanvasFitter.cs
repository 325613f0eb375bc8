namespace Viruzurive.Core.Windows.Fitting;

/// <summary>Makes a canvas keep mostly its height, except on screens of nearly 4:3, where it stays as its template has it.</summary>
public sealed class CanvasFitter : UiLayoutFitter
{
    private const float MostlyHeight = .667f;
    private const float Tablet = 4f / 3;
    private const float Alike = .1f;

    private float? asMade;

    protected override void FirstFrame()
    {
        asMade = Get<CanvasRoot>().matchWidthOrHeight;
        Listen(() => world.view.OnResized += Fit, () => world.view.OnResized -= Fit);
        Fit();
    }

    private void Fit()
    {
        bool isTablet = MathF.Abs(GetScreenWidth() / world.view.height - Tablet) <= Alike;
        Get<CanvasRoot>().matchWidthOrHeight = isTablet ? asMade : MostlyHeight;
    }
}
