namespace PlayKit;

/// <summary>Words of yesterday, so that whoever still uses them is told the new ones.</summary>
public static class Moved
{
    const string Come = "It is called Come() now, as everywhere in the kit.", Leave = "It is called Leave() now, as everywhere in the kit.";
    [Obsolete(Leave, true)] public static Flow ObjectOut(this Tool tool, Vector2 dir) => tool.Leave(dir);
    [Obsolete(Come, true)] public static Flow PopUp(this IngamePopUp popup) => popup.Come();
    [Obsolete(Leave, true)] public static Flow PopOut(this IngamePopUp popup) => popup.Leave();
    [Obsolete(Come, true)] public static Flow GaugeIn(this Gauge gauge) => gauge.Come();
    [Obsolete(Leave, true)] public static Flow GaugeOut(this Gauge gauge) => gauge.Leave();
    [Obsolete(Come, true)] public static Flow BoxIn(this TrashBox box) => box.Come();
    [Obsolete(Leave, true)] public static Flow BoxOut(this TrashBox box) => box.Leave();
    [Obsolete(Come, true)] public static void OpenCheckBox(this CheckBox check) => check.Come();
    [Obsolete(Come, true)] public static Flow Show(this ItemBar bar) => bar.Come();
    [Obsolete(Leave, true)] public static Flow Hide(this ItemBar bar) => bar.Leave();
    [Obsolete("Now each lesson is a flow: await tutorial.Tap(thing), Hold, Drag, Turn or Light.", true)] public static void SetTutorial(this Tutorial tutorial, bool active, Node? at = null) { }
}
