/*
 * Checks that PictureCache draws a set of pictures once, keeps it in a folder, and draws again
 * when the scale, the list or the stored file has changed. Get builds a new PictureCache over the
 * same temporary folder at each call, so a second call behaves like a second start of the program.
 * The field drawn rises whenever the picture "post" is drawn, and the tests read from it whether a
 * result was drawn or loaded. xUnit makes a new instance for each test case, so folder and counter
 * start fresh, and Dispose removes the folder.
 */
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Tests.Art.Baking;

public sealed class PictureCacheTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pictures").FullName;
    private int drawn;

    [Theory]
    [InlineData(1)]
    [InlineData(50)] // 8 MB, which are read in portions
    public void ASecondStartDrawsNothingAndHasTheSamePictures(float scale)
    {
        using Atlas first = Get(scale),
            second = Get(scale);
        Assert.Equal(1, drawn);
        Assert.True(first.Sheet.Bytes.SequenceEqual(second.Sheet.Bytes));
        Assert.Equal(first.Pictures, second.Pictures);
    }

    [Fact]
    public void AnotherScaleOrListIsDrawnAnew()
    {
        using Atlas first = Get(),
            larger = Get(scale: 2),
            more = Get(extra: "more");
        Assert.Equal(3, drawn);
        Assert.True(larger.Get("post").Area.Width > first.Get("post").Area.Width);
        Assert.NotNull(more.Find("more"));
    }

    [Theory]
    [InlineData(-1, "a byte is missing")]
    [InlineData(-2000, "half of it is missing")]
    [InlineData(0, "a byte has another value")]
    [InlineData(int.MinValue, "it is empty")]
    public void ADamagedFileIsDrawnAnewAndMended(int change, string damage)
    {
        Get().Dispose();
        string path = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Single();
        using (FileStream file = File.Open(path, FileMode.Open))
        {
            // A negative change shortens the file. Length is a long, so int.MinValue doesn't
            // overflow but gives a negative sum, which Max turns into 0.
            if (change != 0)
                file.SetLength(Math.Max(0, file.Length + change));
            else
            {
                file.Position = file.Length / 3;
                int was = file.ReadByte();
                // ReadByte has moved on by one, so step back to overwrite the byte that was read.
                // The cast wraps 255 to 0, so the new value differs in every case.
                file.Position--;
                file.WriteByte((byte)(was + 1));
            }
        }
        using Atlas again = Get(),
            after = Get();
        // The first Get draws once and the one after the damage a second time. A third drawing
        // would mean that the damaged file was not replaced.
        Assert.True(drawn == 2, damage);
        Assert.True(again.Sheet.Bytes.SequenceEqual(after.Sheet.Bytes));
    }

    [Fact]
    public void WhatTwoThreadsWantAtTheSameTimeIsDrawnOnceAndKept()
    {
        const int Pictures = 40;
        using Barrier together = new(2);
        Parallel.Invoke(DrawAll, DrawAll);
        for (int i = 1; i <= Pictures; i++)
            Get(i).Dispose();
        Assert.Equal(Pictures, drawn);

        void DrawAll()
        {
            for (int i = 1; i <= Pictures; i++)
            {
                // Both threads wait here for each other in every round, so they ask for the same
                // scale at nearly the same moment.
                together.SignalAndWait();
                Get(i).Dispose();
            }
        }
    }

    [Fact]
    public void PicturesOfAnotherBuildAreRemoved()
    {
        string old = Directory.CreateDirectory(Path.Combine(folder, "0123456789ab")).FullName;
        File.WriteAllText(Path.Combine(old, "windows.pixels"), "old");
        Get().Dispose();
        Assert.False(Directory.Exists(old));
    }

    /// <summary>Windows doesn't delete a file that is open.</summary>
    [Fact]
    public void APictureIsKeptEvenIfAnOldOneIsStillOpen()
    {
        string old = Directory.CreateDirectory(Path.Combine(folder, "0123456789ab")).FullName;
        using FileStream open = File.Create(Path.Combine(old, "windows.pixels"));
        // The first Get must store its picture although the old folder can't be cleared on
        // Windows. The second then has to load it, which leaves the counter at 1.
        Get().Dispose();
        Get().Dispose();
        Assert.Equal(1, drawn);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private Atlas Get(float scale = 1, string? extra = null)
    {
        Artwork post = new BoxDrawing("post", 20, 30, 2, (pen, box) =>
        {
            drawn++;
            pen.Fill(Shapes.Box(box, 4), Palette.Fire);
        });
        Artwork[] all = extra is null
            ? [post]
            : [post, BoxDrawing.Nine(extra, Edges.All(5), 1, (pen, box) => pen.Fill(Shapes.Box(box), Palette.Water))];
        return new PictureCache(folder).Get("test", all, scale);
    }
}
