using Viruzurive.Common.Figures;

namespace Viruzurive.Tests.Common.Figures;

public sealed class LightDirectionsTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(-90)]
    [InlineData(137)]
    public void TheLightStaysAtTheUpperLeftHoweverAPieceIsTurned(float restingTurn)
    {
        Vector2 sun = new(-.5f, .8660254f);
        float start = LightDirections.StartFor(restingTurn);
        for (int turn = -360; turn <= 360; turn += 7)
            foreach (bool mirrored in (bool[])[false, true])
            {
                (int first, int second, float share) = LightDirections.Find(start, turn, mirrored);
                if (share < 1)
                    // The light may be off by half the angle between two directions, and by half of the range in which two are blended.
                    Assert.True(Vector2.Dot(sun, Seen(first, turn, mirrored)) > .79f, $"{turn} {mirrored}");
                if (share > 0)
                    Assert.True(Vector2.Dot(sun, Seen(second, turn, mirrored)) > .79f, $"{turn} {mirrored}");
            }
        Assert.Equal(0, LightDirections.Find(start, restingTurn, mirrored: false).ShareOfSecond); // at rest nothing is blended

        Vector2 Seen(int direction, float turn, bool mirrored)
        {
            Vector2 light = Vector2.Transform(LightDirections.Towards(direction, start), Matrix3x2.CreateRotation(turn * MathF.PI / 180));
            return mirrored ? light with { X = -light.X } : light;
        }
    }
}
