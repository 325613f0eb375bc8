/*
 * Fixes the binary form of a section, with the statistics as the example: the number of pairs,
 * then each key and value with its length in front. One test compares the bytes themselves, the
 * other cuts an image short and checks that the section keeps what it had.
 */
using Viruzurive.Player.Statistics;
using Viruzurive.Tests.PlayerView.Profile;

namespace Viruzurive.Tests.Player.Storage;

public sealed class SectionImageTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly LoadedProfile profile;

    public SectionImageTests() => profile = new(folder.path);

    public void Dispose()
    {
        profile.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void An_image_is_counts_and_lengths_and_texts()
    {
        StatisticsStorage section = profile.Get<StatisticsStorage>();
        section.SetStatisticsValue("A", "1");
        Assert.Equal("""{"A":"1"}""", profile.preferences.GetText("collection_statistics"));
        // 01000000 is one pair as a little-endian int, 0141 is the length 1 and "A", 0131 the
        // length 1 and "1". The image is filled up to 256 bytes.
        Assert.Equal("0100000001410131", Convert.ToHexString(section.ToBinary(), 0, 8));
        Assert.Equal(256, section.ToBinary().Length);

        section.SetStatisticsValue("A", new string('ж', 100));
        // The letter takes two bytes in UTF-8, so the length is 200. It is written in groups of
        // seven bits, the lowest first: C8 01.
        Assert.Equal("010000000141C801D0B6", Convert.ToHexString(section.ToBinary(), 0, 10));
    }

    [Fact]
    public void An_image_that_is_cut_anywhere_changes_nothing()
    {
        IStatisticsStorage section = profile.Get<IStatisticsStorage>();
        section.SetStatisticsValue("KH", "12");
        section.SetStatisticsValue("CD", "300");
        byte[] image = profile.Get<StatisticsStorage>().ToBinary();
        // The count, then "KH", "12", "CD" and "300", each with one byte for its length: 17 bytes
        // without the filling.
        const int ContentLength = 4 + 3 + 3 + 3 + 4;
        // Differs from the 12 in the image, so a cut image that was applied in part would show.
        section.SetStatisticsValue("KH", "13");
        profile.world.Step(.02f);

        for (int length = 0; length < ContentLength; length++)
            Assert.Throws<InvalidDataException>(() => profile.Get<StatisticsStorage>().FromBinary(image[..length]));
        Assert.Equal("""{"KH":"13","CD":"300"}""", profile.preferences.GetText("collection_statistics"));

        profile.Get<StatisticsStorage>().FromBinary(image[..ContentLength]);
        Assert.Equal("12", section.GetStatisticsValue("KH", ""));
        Assert.Equal("""{"KH":"12","CD":"300"}""", profile.preferences.GetText("collection_statistics"));
    }
}
