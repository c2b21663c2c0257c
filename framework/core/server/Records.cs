namespace Purlo.Module;

// What the server answers, member by member as it stands in its JSON. Times are Unix milliseconds; a switch is on when it is 1.

public class ResponseBase
{
    /// <summary>"true" when the server handled the request.</summary>
    public string success { get; set; } = "";
}

public sealed class InitResponse : ResponseBase { public InitData? data { get; set; } }

public sealed class InitData
{
    public string service_url { get; set; } = "";
    public string privacy_url { get; set; } = "";
    /// <summary>The server's clock when it answered.</summary>
    public long time { get; set; }
    public Init? init { get; set; }
    public List<App> apps { get; set; } = [];
    public List<Popup> popup { get; set; } = [];
    public Youtube? youtube { get; set; }
    public List<LocalPush> localpush { get; set; } = [];
    /// <summary>1 asks for privacy consent, once.</summary>
    public int personalInfoGet { get; set; }
}

public sealed class Init
{
    public string version { get; set; } = "";
    public int code { get; set; }
    /// <summary>A program older than this must be updated.</summary>
    public string force_version { get; set; } = "";
    public int force_code { get; set; }
    public int use_popup { get; set; }
    /// <summary>When it changes, the app popup is due again.</summary>
    public long reset_popup { get; set; }
    /// <summary>The least time between two full-screen advertisements.</summary>
    public long admob_interval { get; set; }
    public string store_link { get; set; } = "";
    public UseMores? use_mores { get; set; }
    public UseAdmob? use_admob { get; set; }
    public int maintenance { get; set; }
    public MaintenanceInfo? maintenance_info { get; set; }
    public NoticeInfo? notice_info { get; set; }
    public List<AffiliateEvent> event_info { get; set; } = [];
}

public sealed class UseMores
{
    public int youtube { get; set; }
    public int home_apps { get; set; }
    public int more_apps { get; set; }
}

public sealed class UseAdmob
{
    public int banner { get; set; }
    public int interstitial { get; set; }
}

public sealed class MaintenanceInfo
{
    public long start_date { get; set; }
    /// <summary>The first moment after the window.</summary>
    public long end_date { get; set; }
}

public sealed class NoticeInfo
{
    /// <summary>Empty means no notice.</summary>
    public string tbl_key { get; set; } = "";
    public string text { get; set; } = "";
    public long interval { get; set; }
}

/// <summary>Another app of the maker.</summary>
public sealed class App
{
    public string tbl_key { get; set; } = "";
    public int view_order { get; set; }
    public string package_name { get; set; } = "";
    public string apple_id { get; set; } = "";
    public string img_url { get; set; } = "";
    public string ad_name { get; set; } = "";
}

public sealed class Popup
{
    public int view_order { get; set; }
    public string package_name { get; set; } = "";
    public string apple_id { get; set; } = "";
    public string img_url { get; set; } = "";
    public string img_text { get; set; } = "";
    /// <summary>When the first entry's stamp changes, the rotation starts again.</summary>
    public long fix_date { get; set; }
}

public sealed class AffiliateEvent
{
    public string tbl_key { get; set; } = "";
    public string event_name { get; set; } = "";
    public long interval { get; set; }
    public string event_link { get; set; } = "";
    public string img_url { get; set; } = "";
    public string btn_text { get; set; } = "";
    public long fix_date { get; set; }
}

public sealed class Youtube
{
    public string link { get; set; } = "";
    public string img { get; set; } = "";
}

public sealed class LocalPush
{
    /// <summary>Empty or "0" means skip.</summary>
    public string tbl_key { get; set; } = "";
    public long duration { get; set; }
    public long renew_time { get; set; }
    public string title { get; set; } = "";
    public string text { get; set; } = "";
}

public sealed class MoreAppResponse : ResponseBase { public MoreAppData? data { get; set; } }

public sealed class MoreAppData
{
    public long time { get; set; }
    /// <summary>Sent back for the next page; empty when the list is complete.</summary>
    public string last_key { get; set; } = "";
    public List<App> apps { get; set; } = [];
    public int use_banner { get; set; }
    public List<Banner> banners { get; set; } = [];
    public string web_site { get; set; } = "";
}

public sealed class Banner
{
    public string tbl_key { get; set; } = "";
    public int view_order { get; set; }
    public string package_name { get; set; } = "";
    public string apple_id { get; set; } = "";
    public string img_text { get; set; } = "";
    public string img_url { get; set; } = "";
}

public sealed class ReviewResponse : ResponseBase { public string data { get; set; } = ""; }

public sealed class LogResponse : ResponseBase { public string data { get; set; } = ""; }
