namespace Cast;

/// <summary>The colours of the palette. <c>Color.Named("teal-")</c> gives their shades.</summary>
public static class Paint
{
    public static readonly Color
        Ink = Color.Named("ink"), White = Color.Named("white"), Cream = Color.Named("cream"), Blush = Color.Named("blush"),
        Tongue = Color.Named("tongue"), Maw = Color.Named("maw"), Tear = Color.Named("tear"), Red = Color.Named("red"),
        Pink = Color.Named("pink"), Orange = Color.Named("orange"), Yellow = Color.Named("yellow"), Lime = Color.Named("lime"),
        Green = Color.Named("green"), Teal = Color.Named("teal"), Sky = Color.Named("sky"), Blue = Color.Named("blue"),
        Violet = Color.Named("violet"), Brown = Color.Named("brown"), Sand = Color.Named("sand"), Steel = Color.Named("steel"),
        Navy = Color.Named("navy"), Skin = Color.Named("skin"), Shadow = Color.Named("shadow"),
        Plum = Color.Named("plum");
}
