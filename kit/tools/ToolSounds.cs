namespace PlayKit;

/// <summary>What a tool sounds like. Most tools have one family of keys: <c>ToolSounds.Of("cookie_2_whisk")</c>.</summary>
public sealed record ToolSounds
{
    public static readonly ToolSounds None = new();

    public string Appear { get; init; } = "";
    public string Select { get; init; } = "";
    public string Put { get; init; } = "";
    /// <summary>Let go over somebody who does not want it.</summary>
    public string Refused { get; init; } = "";
    public string Disappear { get; init; } = "";
    public string Guide { get; init; } = "";

    /// <summary>Heard as long as it is held: a motor, a spray.</summary>
    public string Held { get; init; } = "";

    public static ToolSounds Of(string family) => new()
    {
        Appear = family + "_appear",
        Select = family + "_select",
        Put = family + "_put",
        Disappear = family + "_disappear",
        Guide = family + "_guide",
    };

    /// <summary>What a bar sounds like: it comes and goes with the sounds of its step ("cookie_6"), and its things have their own ("cake_6_stand") or those of all things.</summary>
    public static ToolSounds OfBar(string step = "", string things = "common_object") => new()
    {
        Appear = step == "" ? "" : step + "_bar_appear",
        Disappear = step == "" ? "" : step + "_bar_disappear",
        Select = things + "_select",
        Put = things + "_put",
        Guide = "common_object_guide",
    };
}
